namespace Quandrel.Runtime;

/// <summary>The two colours that a mesh leaves to who draws it.</summary>
[Flags]
public enum Tints
{
    None = 0,
    First = 1,
    Second = 2,
    Both = First | Second,
}
