using Quandrel.Runtime;

/// <summary>Something to land on, as long as its scale along z; or something that only looks like it.</summary>
public sealed class Platform : Component
{
    /// <summary>Whoever lands on another one is lost.</summary>
    public bool Solid = true;
}
