namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Goes with the captain: sees the field from gate to gate while he is out with his people, and a step back the player's castle while he defends it.
/// </summary>
internal sealed class FrontView : Component
{
    private const float PerSecond = 1.7f;

    private static readonly Vector3 Home = new(-.2f, 0, -2.1f);

    private Vector3 start;
    private float share = 1;

    public required Transform Shot { get; init; }
    public required Captain Captain { get; init; }

    protected override void OnStarted() => (start, Shot.LocalPosition) = (Shot.LocalPosition, Shot.LocalPosition + Home);

    protected override void OnLateUpdate()
    {
        share = share.Nearing(Captain.IsOut ? 0 : 1, PerSecond);
        Shot.LocalPosition = start + Home * share;
    }
}
