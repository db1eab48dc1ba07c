namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Stands on the player's land until he puts something in its place: then it hops to where <see cref="LawnOrder"/> finds room.</summary>
internal sealed class MakesWay : Component
{
    private const float Seconds = .4f, HopSeconds = .55f, HopHeight = 1.1f, Still = .01f;

    /// <summary>What somebody needs to pass between it and other things.</summary>
    private const float Passage = .65f;

    private PlayerCharacterVisuals? player;
    private GridSectionVisualBehaviour? land, rival;

    public bool IsStanding { get; private set; } = true;

    public required string Land { get; init; }

    /// <summary>The land that makes it needless.</summary>
    public string? Until { get; init; }

    /// <summary>From its middle to where other things may stand.</summary>
    public required float Reach { get; init; }
    public required SceneObject Model { get; init; }
    public Collider? Solid { get; init; }

    /// <summary>Where it stands if it can.</summary>
    public Vector3 Home { get; private set; }

    /// <summary>Where it stands, or will when it has landed.</summary>
    public Vector3 Place { get; private set; }

    /// <summary>From its middle to its own border.</summary>
    public float Radius => Solid == null ? Reach : Reach - Passage;

    public bool IsWanted => IsOpen(land) && !IsOpen(rival);

    protected override void OnCreated() => Home = Place = Transform.Position;

    public void Settle(List<GridSectionVisualBehaviour> sections)
    {
        land = sections.Find(section => section._linkedId == Land);
        rival = sections.Find(section => section._linkedId == Until);
    }

    /// <param name="place">None when there is no room for it.</param>
    public void StandAt(Vector3? place, bool atOnce)
    {
        if (place is { } goal && goal != Place) Go(goal, atOnce || !IsStanding);
        if (place.HasValue != IsStanding)
        {
            IsStanding = place.HasValue;
            Model.Transform.KillTweens();
            Model.Transform.TweenScale(IsStanding ? 1 : 0, atOnce ? 0 : Seconds).Ease(IsStanding ? Ease.OutBack : Ease.InBack);
        }

        if (Solid != null) Bar(Solid);
    }

    private void Go(Vector3 goal, bool atOnce)
    {
        Place = goal;
        Transform.KillTweens();
        if (atOnce) Transform.Position = goal;
        else Transform.TweenJump(goal, HopHeight, HopSeconds);
    }

    /// <summary>It bars the way only when it has landed, and nobody stands in it.</summary>
    private void Bar(Collider solid)
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>();
        bool bars = IsStanding && Vector3.Distance(Transform.Position, Place) < Still
            && (solid.Enabled || player == null || Vector3.Distance(player.Transform.Position with { Y = 0 }, Place) > Reach);
        if (solid.Enabled == bars) return;
        solid.Enabled = bars;
        if (Scenes.Find<WalkGround>() is { } ground) ground.Refresh();
    }

    private static bool IsOpen(GridSectionVisualBehaviour? section) => section != null && section._gridVisualization.Object.ActiveSelf;
}
