namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;

/// <summary>The basket in which metal is kept until it is enough for a cannon.</summary>
public sealed class CannonResourceHolder : Component
{
    /// <summary>The metal lies below it.</summary>
    public required Transform ResourceParent;

    /// <summary>Played when the cannon is finished.</summary>
    public required ClipPlayer Animation;
}
