namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets the woodcutter take a step by himself, so that he is seen beside what he is at, neither before nor behind it: the tree that he fells, the
/// saw mill, the workbench. Belongs on what is seen of him: he himself stays where he is.
/// </summary>
internal sealed class AtWork : Component
{
    /// <summary>From the middle of the mill: where he is whole beside its counter, and where behind it he is seen over it.</summary>
    private const float Corner = .9f, Beside = 1.2f, Behind = 1.5f;

    /// <summary>Before mill and bench he makes room for them from here on, and stands so far aside.</summary>
    private const float Before = -2.6f, Aside = 1.25f;

    /// <summary>So far behind the mill its roof would hide him.</summary>
    private const float Roof = 2.6f;

    /// <summary>In units a second: he walks there on his own feet, and back while the player leads him on.</summary>
    private const float Pace = 3;

    private const float Room = .15f, Middle = .8f;

    /// <summary>How far beside a trunk he stands, and between which places behind and before it; right before it he stands closer.</summary>
    private const float FromTrunk = 1.05f, Farthest = -.4f, Nearest = -.75f;

    private static readonly Vector3 BeforeTrunk = new(.6f, 0, -1.2f);

    private readonly Collider[] near = new Collider[1];
    private Places? places;
    private Vector3 step, tree;
    private Vector3? stand;

    public required Facing Woodcutter { get; init; }

    protected override void OnStarted() => places = Scenes.Find<Places>();

    protected override void OnLateUpdate()
    {
        if (!Woodcutter.IsChopping) tree = default;     // he may come back to it from its other side
        var place = Transform.Parent!.Position;
        var wanted = Woodcutter.Tree is { } felling ? ToSide(felling, place) : null;
        var way = (wanted ?? (places != null ? Past(places, place) : default)) - step;
        float far = way.Length(), pace = Pace * Clock.Delta;
        Woodcutter.OwnStep = far > pace ? way : default;
        step += far > pace ? way * (pace / far) : way;
        Transform.Position = place + step;
    }

    /// <summary>To the nearer one, unless something else stands there.</summary>
    private Vector3? ToSide(Vector3 trunk, Vector3 place)
    {
        if (trunk != tree) (tree, stand) = (trunk, FindStand(trunk, place - trunk));
        return stand is { } free ? (free - place) with { Y = 0 } : null;
    }

    private Vector3? FindStand(Vector3 trunk, Vector3 from)
    {
        float side = from.X < 0 ? -1 : 1;
        foreach (var way in (ReadOnlySpan<Vector3>)[new(FromTrunk, 0, Math.Clamp(from.Z, Nearest, Farthest)), BeforeTrunk])
            foreach (float which in (ReadOnlySpan<float>)[side, -side])
            {
                var there = trunk + way with { X = which * way.X };
                bool isHidden = places != null && IsUnderRoof(there - places.Mill.Position);
                if (!isHidden && Physics.OverlapSphere(there with { Y = Middle }, Room, near, Layers.Pickable & ~Layers.Mask(Layers.Player)) == 0)
                    return there;
            }

        return null;
    }

    /// <summary>
    /// Whoever has stopped before mill or bench makes room for it, to the side where he is; at the mill only to where its boards lie, as a friend
    /// looks on from the other one.
    /// </summary>
    private Vector3 Past(Places at, Vector3 place)
    {
        Vector3 toMill = place - at.Mill.Position, toBench = place - at.Bench.Position;
        if (FromBehind(toMill) is > 0 and var farther) return new(0, 0, farther);
        if (Woodcutter.Character.IsMoving) return default;
        if (IsBefore(toMill)) return toMill.X * at.Tally.Side < 0 ? default : new(at.Tally.Side * Aside - toMill.X, 0, 0);
        return IsBefore(toBench) ? new((toBench.X < 0 ? -1 : 1) * Aside - toBench.X, 0, 0) : default;
    }

    private static bool IsBefore(Vector3 way) => way.Z is > Before and < 0 && MathF.Abs(way.X) < Aside;

    private static bool IsUnderRoof(Vector3 way) => way.Z is > 0 and < Roof && MathF.Abs(way.X) < Aside;

    /// <summary>How much farther behind the mill he is to be seen.</summary>
    private static float FromBehind(Vector3 way) =>
        way.Z < 0 ? 0 : MathF.Max(0, Behind - way.Z) * Math.Clamp((Beside - MathF.Abs(way.X)) / (Beside - Corner), 0, 1);
}
