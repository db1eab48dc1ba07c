namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>
/// While he stands, the player turns to what he harvests, throws up his arms for land that he pays, and hops with joy when it has risen; but so
/// that we see his face from the side at least.
/// </summary>
public sealed class Attention : Component
{
    private const float Marvels = 2.2f, MostAside = 38, PerSecond = 9, BetweenThrows = .55f, BetweenUnits = .2f;

    private Player player = null!;
    private GlancesBack? actor;
    private Vector3 land;
    private float until, nextThrow, lastUnit;
    private int paid;

    public required GridManager Grid { get; init; }

    protected override void OnStarted()
    {
        player = Object.Require<Player>();
        Grid.Filled += Marvel;
    }

    protected override void OnDestroyed()
    {
        Grid.Filled -= Marvel;
        if (actor != null) (actor.IsActor, actor.LooksUp) = (false, 0);       // his look goes along into other games
    }

    protected override void OnUpdate()
    {
        if (actor == null && player.cv != null && (actor = player.cv.Object.GetInChildren<GlancesBack>()) != null)
            (actor.IsActor, actor.LooksUp) = (true, .5f);
        if (player.cv == null || player.cv.animator == null || player.cv.animator.IsOn(CharacterVisuals.ANIM_BOOL_MOVING)) return;
        if (IsPaying(out var place))
        {
            Face(place);
            if (Clock.Time < nextThrow) return;
            nextThrow = Clock.Time + BetweenThrows;
            player.cv.AnimJump();
        }
        else if (Clock.Time < until) Face(land);
        else if (player.TargetsInAttackDistance() is [var nearest, ..]) Face(nearest.Transform.Position);
    }

    /// <summary>Whether units leave him at this moment, and where they fly.</summary>
    private bool IsPaying(out Vector3 place)
    {
        place = default;
        var cell = GameManager.Exists(out var game) ? game.activeCell : null;
        if (cell == null || cell.cellUI == null) return false;
        int filled = cell.requiredResources[0].filled;
        if (filled > paid) lastUnit = Clock.Time;
        (paid, place) = (filled, cell.cellUI.worldPos);
        return Clock.Time < lastUnit + BetweenUnits;
    }

    private void Marvel(Cell cell)
    {
        (land, until) = (cell.Transform.Position, Clock.Time + Marvels);
        if (player.cv != null && player.cv.animator != null && !player.cv.animator.IsOn(CharacterVisuals.ANIM_BOOL_MOVING)) player.cv.AnimJump();
    }

    private void Face(Vector3 place)
    {
        float toUs = HeadingOf(-Stage.Current.Camera.Forward);
        float aside = Math.Clamp(Angles3.Difference(toUs, HeadingOf(place - Transform.Position)), -MostAside, MostAside);
        Transform.LocalRotation = Transform.LocalRotation.Nearing(Angles3.ToRotation(0, toUs + aside, 0), PerSecond);
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
