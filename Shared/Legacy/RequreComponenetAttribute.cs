/// <summary>Says of a component that it needs others beside it. Nothing reads it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequreComponenetAttribute : Attribute;
