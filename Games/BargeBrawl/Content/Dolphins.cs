namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A school that goes along with the player and leaps before his raft, one after another: the sea is never empty. They are nobody's friends
/// or foes, and swim through nothing.
/// </summary>
internal sealed class Dolphins : Component
{
    private const float LeapSeconds = 1.15f, Length = 3.1f, Height = 1.15f, Steepest = 62, Size = 1.15f, Deep = -.75f, Room = 2.8f;

    /// <summary>Between two leaps of one of them, at least and at most.</summary>
    private const float Rest = .1f, MoreRest = .5f;

    /// <summary>Where they leap, from whom they go along with: before his raft, where the picture shows them whole (x, z).</summary>
    private static readonly Vector2[] Places =
        [new(-1.2f, 4.2f), new(1.3f, 5.2f), new(-.6f, 6.2f), new(1.1f, 3.8f), new(-1.3f, 7.2f), new(.7f, 7), new(-1.1f, 5.4f), new(1.3f, 6.4f)];

    /// <summary>Along +z, 1.7 long.</summary>
    private static readonly MeshRecipe Look = new("Dolphin", 2100, static () =>
    {
        Rgba back = 0x5C8FE6, light = 0x7FB2F7;
        var dolphin = new Shape(
            Kit.Ball(1, 3).Scale(.27f, .29f, .62f).At(0, 0, .08f).Paint((_, n) => n.Y < -.2f ? Palette.White : Rgba.Lerp(back, light, n.Y)),
            Kit.Ball(1, 2).Scale(.10f, .08f, .20f).At(0, -.06f, .74f).Paint((_, n) => n.Y < 0 ? Palette.White : light),
            Kit.Tube([new(0, .02f, -.35f), new(0, .05f, -.66f), new(0, .10f, -.86f)], .17f, 10, .06f, 2).Paint(back),
            Kit.Tube([new(0, .20f, .12f), new(0, .38f, -.02f), new(0, .47f, -.16f)], .12f, 7, .03f, 2).Paint(back)).Gloss(.7f);
        foreach (int side in FigureParts.Sides)
            dolphin.Add(
                Kit.Ball(1, 2).Scale(.23f, .04f, .11f).TurnY(side * 24).At(side * .17f, .12f, -.92f).Paint(back).Gloss(.6f),
                Kit.Ball(1, 2).Scale(.20f, .04f, .10f).TurnY(side * 30).TurnZ(side * -28).At(side * .32f, -.14f, .20f).Paint(back).Gloss(.6f),
                Kit.Ball(.048f, 2).At(side * .205f, .05f, .47f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Ball(.016f, 1).At(side * .245f, .075f, .49f).Paint(Palette.White).Glow(1));
        return dolphin;
    });

    private readonly float[] begins;
    private readonly (Vector3 From, Vector3 Way)[] leaps;
    private readonly SceneObject[] school;
    private int number;

    /// <summary>Whom they accompany; none while there is nobody.</summary>
    public required Func<Vector3?> Friend { get; init; }

    /// <summary>How far it is to the next shore.</summary>
    public required Func<Vector2, float> Shore { get; init; }

    public Dolphins()
    {
        school = [.. Enumerable.Range(0, 4).Select(static _ => new SceneObject("Dolphin", Vector3.Zero, default, Size) { Look.Drawn() })];
        (begins, leaps) = ([.4f, .8f, 1.2f, 1.6f], new (Vector3, Vector3)[school.Length]);
    }

    /// <summary>The middles of their present leaps.</summary>
    private IEnumerable<Vector3> Leaps
    {
        get
        {
            for (int i = 0; i < school.Length; i++)
                if (school[i].ActiveSelf) yield return leaps[i].From + leaps[i].Way * (Length / 2);
        }
    }

    protected override void OnCreated()
    {
        foreach (var dolphin in school)
        {
            dolphin.SetActive(false);
            Object.Add(dolphin);
        }

        for (int i = 0; i < begins.Length; i++) begins[i] += Clock.Time;
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < school.Length; i++)
        {
            float share = (Clock.Time - begins[i]) / LeapSeconds;
            if (share >= 1) Rise(i);
            else if (share >= 0 && school[i].ActiveSelf) Fly(school[i].Transform, leaps[i], share);
        }
    }

    private void Fly(Transform dolphin, (Vector3 From, Vector3 Way) leap, float share)
    {
        float height = 4 * share * (1 - share);
        dolphin.Position = leap.From + leap.Way * (share * Length) + new Vector3(0, Deep + height * (Height - Deep), 0);
        dolphin.Angles = new(Steepest * (share * 2 - 1), MathF.Atan2(leap.Way.X, leap.Way.Z) * 180 / MathF.PI, 0);
    }

    /// <summary>It went under, and comes up somewhere else.</summary>
    private void Rise(int who)
    {
        number++;
        begins[who] = Clock.Time + Rest + MoreRest * (number * .618f % 1);
        school[who].SetActive(false);
        if (Friend() is not { } friend) return;
        var place = Places[number % Places.Length];
        float side = place.X > 0 ? -1 : 1;
        var way = Vector3.Normalize(new(side, 0, -.35f));      // half towards us: one sees them smile
        var start = friend + new Vector3(place.X, 0, place.Y) - way * (Length / 2);
        var end = start + way * Length;
        if (!IsDeep(start) || !IsDeep(end) || !IsInView(start) || !IsInView(end) || IsCrowded((start + end) / 2)) return;
        leaps[who] = (start with { Y = 0 }, way);
        Fly(school[who].Transform, leaps[who], 0);
        school[who].SetActive(true);
    }

    /// <summary>Over a swimmer, a raft, where that lies now or comes to meanwhile, or another of them he would leap through faces.</summary>
    private bool IsCrowded(Vector3 place)
    {
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
        {
            var way = raft._rigidbody.Velocity * LeapSeconds;
            foreach (var piece in raft.Pieces)
                if (IsBeside(piece.Transform.Position) || IsBeside(piece.Transform.Position + way)) return true;
        }

        if (Leaps.Any(IsBeside)) return true;
        return Scenes.FindAll<CharacterResourceBehaviour>().Exists(person => IsBeside(person.Transform.Position));

        bool IsBeside(Vector3 other) => Vector3.DistanceSquared(other, place) < Room * Room;
    }

    /// <summary>Neither the edge nor a counter cuts him off.</summary>
    private static bool IsInView(Vector3 place)
    {
        const float aside = .14f, low = .2f, high = .77f;
        var camera = OutputCamera.Main;
        if (camera == null) return true;
        var seen = camera.WorldToScreen(place);
        return seen.X / GameView.Width is > aside and < 1 - aside && seen.Y / GameView.Height is > low and < high;
    }

    private bool IsDeep(Vector3 place) => Shore(new(place.X, place.Z)) > 1;
}
