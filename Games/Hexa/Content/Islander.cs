namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Somebody who lives on the island and wants to see it grow: always sits before the player, a little aside, follows him from place to place in long
/// hops, and leaps for joy whenever land rises.
/// </summary>
public sealed class Islander : Component
{
    private const float HopHeight = 1.3f, HopSeconds = .55f, Rest = .8f, FirstRest = 2, JoySeconds = 1.7f, Near = .95f, Room = .9f,
        Half = .45f, Turning = 6;

    /// <summary>As we see it, from the player: to the right, and towards us.</summary>
    private static readonly Vector2 Least = new(.95f, -.6f), Most = new(2, 2.7f), Best = new(1.5f, 1.3f);

    private Animator animator = null!;
    private float next, joyUntil;

    public required GridManager Grid { get; init; }
    public required Transform Hero { get; init; }

    public static SceneObject Build(GridManager grid, Transform hero)
    {
        var pet = Pet.Create(Pets.Bunny);
        (pet.Transform.LocalPosition, pet.Transform.LocalAngles) = (hero.Position + new Vector3(-1.2f, 0, -.4f), new(0, 180, 0));
        pet.Add(new Animator(PetClips.Moves));
        pet.Add(new ContactShade { Radius = .3f });
        pet.Add(new Islander { Grid = grid, Hero = hero });
        return pet.Shadowless();
    }

    protected override void OnStarted()
    {
        animator = Object.Require<Animator>();
        next = Clock.Time + FirstRest;
        Grid.Filled += Rejoice;
    }

    protected override void OnDestroyed() => Grid.Filled -= Rejoice;

    protected override void OnUpdate()
    {
        Face(Hero.Position);
        if (joyUntil > 0 && Clock.Time > joyUntil)
        {
            joyUntil = 0;
            animator.Trigger("Idle");
        }

        if (Clock.Time < next) return;
        next = Clock.Time + Rest;
        if ((IsWell(Transform.Position) && IsFree(Transform.Position)) || FindPlace() is not { } place) return;
        Transform.TweenJump(place, HopHeight, HopSeconds).For(Transform);
    }

    private void Rejoice(Cell land)
    {
        joyUntil = Clock.Time + JoySeconds;
        animator.Trigger("Happy");
    }

    /// <summary>Rather to us than away: half of it would be a back.</summary>
    private void Face(Vector3 place)
    {
        const float most = 50;
        float toUs = HeadingOf(-Stage.Current.Camera.Forward);
        float aside = Math.Clamp(Angles3.Difference(toUs, HeadingOf(place - Transform.Position)), -most, most);
        Transform.LocalRotation = Transform.LocalRotation.Nearing(Angles3.ToRotation(0, toUs + aside, 0), Turning);
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;

    /// <summary>In the picture, and not before the player.</summary>
    private bool IsWell(Vector3 place)
    {
        var seen = Seen(place);
        var half = Stage.Current.Camera.Right * Half;
        return WayOut.IsSeen(place - half) && WayOut.IsSeen(place + half)
            && seen.X > Least.X && seen.Y > Least.Y && seen.X < Most.X && seen.Y < Most.Y;
    }

    /// <summary>How far beside the player, and how much nearer to us.</summary>
    private Vector2 Seen(Vector3 place)
    {
        var way = place - Hero.Position;
        var camera = Stage.Current.Camera;
        return new(MathF.Abs(Vector3.Dot(way, camera.Right)), -Vector3.Dot(way, (camera.Forward with { Y = 0 }).Direction()));
    }

    /// <summary>On land, where nothing grows that one could strike.</summary>
    private Vector3? FindPlace()
    {
        var (best, least) = ((Vector3?)null, float.MaxValue);
        foreach (var cell in Grid.cells)
        {
            if (cell.ground == null || RareLand.IsAt(cell.coordinates)) continue;
            var middle = cell.Transform.Position with { Y = 0 };
            if (Vector3.Distance(middle, Hero.Position) > Most.Length() + Near) continue;
            for (int i = 0; i < 7; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
                var place = i == 6 ? middle : middle + new Vector3(cos, 0, sin) * (Near * .7f);
                float off = Vector2.Distance(Seen(place), Best);
                if (off < least && IsWell(place) && IsFree(place)) (best, least) = (place, off);
            }
        }

        return best;
    }

    /// <summary>Neither in a tree nor in the flowers that have grown in its place.</summary>
    private bool IsFree(Vector3 place)
    {
        var cell = Grid.GetCell(HexGrid.CellAt(new(place.X, place.Z), Grid.grid.Size));
        if (cell == null || cell.ground == null) return false;
        foreach (var growth in cell.ground.Object.GetAllInChildren<Undergrowth>())
            if (Vector3.Distance(growth.Place with { Y = 0 }, place with { Y = 0 }) < Room) return false;
        return true;
    }
}
