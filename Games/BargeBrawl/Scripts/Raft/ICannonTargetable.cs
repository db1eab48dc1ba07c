namespace Quandrel.BargeBrawl;

using System.Numerics;

/// <summary>What a cannon can aim at.</summary>
public interface ICannonTargetable
{
    Vector3 Position { get; }

    /// <summary>One cannon has claimed it. Any cannon that lets go of it gives it free.</summary>
    bool HasBeenTargeted { get; }

    IRaft Raft { get; }
    bool IsDestroyed { get; }

    void SetTargeted();

    void UnsetTargeted();
}
