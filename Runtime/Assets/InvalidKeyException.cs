namespace Quandrel.Runtime;

/// <summary>No asset of the type carries all the keys that were asked for.</summary>
public sealed class InvalidKeyException(string keys, Type type) : Exception($"No {type.Name} has the key {keys}.");
