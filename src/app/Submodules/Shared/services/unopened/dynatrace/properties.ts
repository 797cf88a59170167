type Values<T> = Record<string, T>;

/** A record's values by their kind, as the monitoring agent takes them. */
export interface AgentProperties {
  propertiesLong: Values<number>;
  propertiesDate: Values<Date>;
  propertiesString: Values<string>;
  propertiesDouble: Values<number>;
}

/** Flattens a record. What stands in an inner record gets that record's name before its own. */
export function mapObjectToDynatrace(record: object | null, prefix = ''): AgentProperties {
  const flat: AgentProperties = { propertiesLong: {}, propertiesDate: {}, propertiesString: {}, propertiesDouble: {} };
  for (const name in record) {
    const value: unknown = record[name as keyof typeof record];
    if (typeof value === 'string') {
      if (value) flat.propertiesString[prefix + name] = value;
    } else if (typeof value === 'number') {
      flat[String(value).includes('.') ? 'propertiesDouble' : 'propertiesLong'][prefix + name] = value;
    } else if (typeof value === 'object') {
      const inner = mapObjectToDynatrace(value, name);
      for (const kind in inner)
        Object.assign(flat[kind as keyof AgentProperties], inner[kind as keyof AgentProperties]);
    }
  }
  return flat;
}
