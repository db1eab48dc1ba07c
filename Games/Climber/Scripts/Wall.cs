using Quandrel.Runtime;

/// <summary>What a hand can find.</summary>
public sealed class Wall : Component
{
    /// <summary>Whoever trusts another one falls with it.</summary>
    public bool Climbable = true;

    /// <summary>Holds as well, but rivals like to stay away from it.</summary>
    public bool SidePath;
}
