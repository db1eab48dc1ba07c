namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Leaves something behind at the place where it starts.</summary>
internal sealed class Leaving : Component
{
    public required Template With { get; init; }

    protected override void OnStarted() => With.Create(Transform.Position, Transform.Rotation);
}
