namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Fighters are seen a little beside the place where they stand, so a shot leaves the hands of the archer whom one sees, and comes down at whom he
/// means. What comes to pass stays where it was; only what is drawn moves.
/// </summary>
internal sealed class Beside : Component
{
    /// <summary>How soon it has gone over from the one to the other.</summary>
    private const float Pace = 9;

    private Vector3 aside;

    public required SquadDropProjectile Shot { get; init; }

    /// <summary>All that is seen of it.</summary>
    public required Transform Seen { get; init; }

    protected override void OnStarted()
    {
        if (Shot.Archer != null) aside = Shot.Archer.Aside;
        Show();
    }

    protected override void OnLateUpdate()
    {
        if (Shot.Aim != null) aside = aside.Nearing(Shot.Aim.Aside, Pace);
        Show();
    }

    private void Show() => Seen.Position = Transform.Position + aside;
}
