namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Wherever the player is at work, it comes up from the ground nearby, and builds as well. Nobody can bump into it.</summary>
public sealed class NosyCrab : Component
{
    private const float Size = 1, Pace = 9, Gone = .03f, TooNear = 1.25f, TooFar = 6.2f, Sway = 9, SwayPace = 2.3f, Snap = 24, SnapPace = 7;

    /// <summary>So far before him it no longer belongs to the picture.</summary>
    private const float Before = -1.4f;

    /// <summary>It looks around for whether it is seen, and for another place when it has none, but not each frame.</summary>
    private const float Between = .3f;

    /// <summary>With both claws spread.</summary>
    private const float Spread = .95f;

    /// <summary>So far around it the ground has to be level for a castle with towers.</summary>
    private const float Ground = .75f;

    /// <summary>Farther beyond the player than this it is seen over his head; what it sits higher counts so many times.</summary>
    private const float Overhead = 3.4f, Rise = 2.2f;

    /// <summary>The friend leaves it free who is so far beside it, before it or beyond it; before a high castle he may stand nearer.</summary>
    private const float Elbowroom = 1.05f, FriendBefore = -1.5f, FriendBeyond = .9f;

    /// <summary>As far as this it keeps from whoever is after the cake.</summary>
    private const float Wary = 2.6f;

    private const float MostAbove = 3, HalfWidth = .6f, Hidden = .95f, Foot = .45f;

    private static readonly ParticleStyle Sand = new()
    {
        Mesh = Play.Cube, Colours = [0xFBE3B6, 0xF3CD93, Palette.White], Size = .14f, SizeSpread = .5f, Speed = 3.2f, Spread = 50, Gravity = 11,
        Life = .5f, Radius = .5f,
    };

    /// <summary>1.3 wide; looks along -z.</summary>
    private static readonly MeshRecipe Body = new("Nosy Crab", 3600, static () =>
    {
        Rgba shell = 0xF2503F, light = 0xFF8A63;
        var crab = new Shape(
            Kit.Ball(1, 3).Scale(.62f, .50f, .48f).At(0, .18f, 0).Paint(shell, light).Gloss(.5f),
            Kit.Ball(1, 2).Scale(.15f, .11f, .05f).At(0, .175f, -.452f).Paint(Palette.Mouth),
            Kit.Ball(1, 1).Scale(.09f, .05f, .04f).At(0, .125f, -.472f).Paint(0xFF9AA0),
            Kit.Box(.25f, .06f, .05f, .02f, 1).At(0, .225f, -.49f).Paint(Palette.White),
            Kit.Tube([new(-.26f, .33f, -.42f), new(-.18f, .24f, -.46f), new(0, .265f, -.49f), new(.18f, .24f, -.46f), new(.26f, .33f, -.42f)],
                .022f, 5, cap: 1).Paint(0x8E1F2B));
        foreach (int side in FigureParts.Sides)
            crab.Add(
                Kit.Tube([new(side * .19f, .5f, -.16f), new(side * .22f, .86f, -.2f)], .062f, 8, .055f, 1).Paint(shell, light),
                Kit.Ball(.185f, 3).At(side * .225f, .95f, -.20f).Paint(Palette.White).Gloss(.8f),
                Kit.Ball(1, 2).Scale(.085f, .105f, .04f).At(side * .195f, .945f, -.365f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Ball(.028f, 1).At(side * .195f + .03f, .99f, -.405f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 1).Scale(.09f, .055f, .03f).At(side * .33f, .20f, -.41f).Paint(0xFFA7A0));
        return crab;
    });

    /// <summary>Its right one, from the joint; open to above.</summary>
    private static readonly MeshRecipe Claw = new("Nosy Claw", 900, static () => new Shape(
        Kit.Tube([new(0, 0, 0), new(.18f, .10f, -.06f), new(.22f, .30f, -.1f)], .075f, 7, .06f, 1).Paint(0xE2432F),
        Kit.Ball(1, 2).Scale(.17f, .17f, .12f).At(.22f, .42f, -.1f).Paint(0xF2503F, 0xFF8A63),
        Kit.Tube([new(.12f, .48f, -.1f), new(.06f, .64f, -.1f), new(.15f, .76f, -.1f)], .085f, 7, .02f, 1).Paint(0xFF7A58),
        Kit.Tube([new(.32f, .48f, -.1f), new(.40f, .63f, -.1f), new(.30f, .76f, -.1f)], .075f, 7, .02f, 1).Paint(0xFF7A58)).Gloss(.5f));

    /// <summary>Beside the player and beyond him, as the picture shows it; the best first.</summary>
    private static readonly Vector2[] Beside =
        [new(1.4f, 2.2f), new(-1.4f, 2.2f), new(1.45f, 2.8f), new(-1.45f, 2.8f), new(1.35f, 1.6f), new(-1.35f, 1.6f), new(1.5f, 3.3f),
            new(-1.5f, 3.3f), new(2, 2.6f), new(-2, 2.6f), new(2, 1), new(-2, 1), new(1.6f, 4.2f), new(-1.6f, 4.2f),
            new(.6f, 4.8f), new(-.4f, 4.4f), new(2.3f, 4), new(-2.3f, 4), new(1, 5.4f), new(-1, 5.4f)];

    /// <summary>Where so much flies to and fro that it sees nothing, and stays below.</summary>
    private static readonly Vector3[] Trade = [Workshop.In, Workshop.Out];
    private const float Trading = 2.1f;

    /// <summary>So long after the start it is taken to have been at work before anybody came.</summary>
    private const float Arrival = 1.5f;

    private readonly Transform[] claws = new Transform[2];
    private Vector3 place;
    private float size, next, born;
    private bool isUp;

    public required Vantage Vantage { get; init; }
    public required Transform Player { get; init; }
    public required Particles Dust { get; init; }
    public required CrabCastle Castle { get; init; }

    /// <summary>What sits on it.</summary>
    public required Transform Look { get; init; }

    /// <summary>Slow, curious as well, and not to be sat upon.</summary>
    public required Transform Friend { get; init; }

    /// <summary>It leaves the beach to them.</summary>
    public required IReadOnlyList<NPC> Thieves { get; init; }

    /// <summary>It hides no way that is shown to somebody.</summary>
    public required ArrowGround Arrow { get; init; }

    /// <summary>Where it would sit on something that the player needs.</summary>
    public required (Vector3 Middle, float Reach)[] Away { get; init; }

    public static SceneObject Build(Vantage vantage, Transform player, Transform friend, ArrowGround arrow,
        IReadOnlyList<NPC> thieves, params (Vector3 Middle, float Reach)[] away)
    {
        var dust = new Particles { Style = Sand };
        var castle = new CrabCastle();
        var crab = new SceneObject("Crab") { Body.Drawn() };
        foreach (int side in FigureParts.Sides)
            crab.Add(new SceneObject("Claw", new Vector3(side * .52f, .2f, -.14f), new(0, side < 0 ? 180 : 0, 0)) { Claw.Drawn() });
        return new("Nosy Crab", default(Vector3), new(0, Sites.Heading, 0), 0)
        {
            new NosyCrab { Vantage = vantage, Player = player, Friend = friend, Arrow = arrow, Thieves = thieves, Dust = dust,
                Castle = castle, Look = crab.Transform, Away = away },
            crab, new SceneObject("Castle") { castle }, new ContactShade { Radius = .75f },
            new SceneObject("Dust", angles: new(-90, 0, 0)) { dust },
        };
    }

    protected override void OnCreated()
    {
        born = Clock.Time;
        int i = 0;
        foreach (var part in Look.Object.Children)
            if (part.Name == "Claw") claws[i++] = part.Transform;
    }

    protected override void OnUpdate()
    {
        float far = (Player.Position - place).Length();
        bool isBefore = Vector3.Dot(place - Player.Position, Vantage.Ahead) < Before;
        bool isCut = !Vantage.IsWhole(place, Spread);
        bool isCrowded = far < TooNear || IsBehindHim(place, Castle.Top) || IsWithFriend(place, Castle.Top) || IsWithThief(place)
            || Arrow.Covers(place, Foot);
        bool isTrading = Array.Exists(Trade, mat => ((mat - Player.Position) with { Y = 0 }).Length() < Trading);
        if (isUp && (isTrading || isBefore || isCut || isCrowded || far > TooFar || Vantage.HeightAt(place) != place.Y)) isUp = false;
        size = size.Nearing(isUp ? Size : 0, Pace);
        if ((next -= Clock.Delta) <= 0)
        {
            next = Between;
            if (isUp) isUp = !Vantage.IsHidden(place);     // something may have been built before it
            else if (!isTrading && size < Gone && (FindPlace(isLevel: true) || FindPlace(isLevel: false)))
            {
                isUp = true;
                Dust.Emit(18);
                Castle.BeginAnew(IsLevel(place));
                if (Clock.Time - born < Arrival)
                {
                    Castle.Finish();
                    size = Size;
                }
            }
        }

        Transform.LocalScale = new(size);
        Look.LocalPosition = new(0, Castle.Top, 0);
        Look.LocalAngles = new(0, MathF.Sin(Clock.Time * SwayPace) * Sway, 0);
        for (int i = 0; i < claws.Length; i++)
            claws[i].LocalAngles = claws[i].LocalAngles with { Z = MathF.Max(0, MathF.Sin(Clock.Time * SnapPace + i * 2)) * -Snap };
    }

    private bool FindPlace(bool isLevel)
    {
        foreach (var way in Beside)
        {
            var at = Player.Position + Vantage.Right * way.X + Vantage.Ahead * way.Y;
            if (Vantage.HeightAt(at) is not { } high || MathF.Abs(high - Player.Position.Y) > MostAbove) continue;
            at = new(MathF.Floor(at.X) + .5f, high, MathF.Floor(at.Z) + .5f);
            if (Vantage.IsHidden(at) || !Vantage.IsWhole(at, Spread)) continue;
            var half = Vantage.Right * HalfWidth;
            if ((Vantage.HeightAt(at + half) ?? 0) > high + 1 || (Vantage.HeightAt(at - half) ?? 0) > high + 1) continue;
            if (Array.Exists(Away, thing => Vector3.Distance(thing.Middle with { Y = high }, at) < thing.Reach)) continue;
            if (IsBehindHim(at, 0) || IsWithFriend(at, 0) || IsWithThief(at) || Arrow.Covers(at, Foot)) continue;
            if (isLevel && !IsLevel(at)) continue;
            Transform.Position = place = at;
            return true;
        }

        return false;
    }

    private bool IsLevel(Vector3 at) => Vantage.HeightAt(at + Vantage.Right * Ground) == at.Y && Vantage.HeightAt(at - Vantage.Right * Ground) == at.Y
        && Vantage.HeightAt(at + Vantage.Ahead * Ground) == at.Y && Vantage.HeightAt(at - Vantage.Ahead * Ground) == at.Y;

    private bool IsBehindHim(Vector3 at, float high) => MathF.Abs(Vector3.Dot(at - Player.Position, Vantage.Right)) < Hidden
        && Vector3.Dot(at - Player.Position, Vantage.Ahead) + high * Rise < Overhead;

    private bool IsWithThief(Vector3 at)
    {
        foreach (var thief in Thieves)
            if (thief != null && ((thief.Transform.Position - at) with { Y = 0 }).Length() < Wary) return true;
        return false;
    }

    private bool IsWithFriend(Vector3 at, float high)
    {
        var way = Friend.Position - at;
        float away = Vector3.Dot(way, Vantage.Ahead);
        return MathF.Abs(Vector3.Dot(way, Vantage.Right)) < Elbowroom && away > FriendBefore + high && away < FriendBeyond;
    }
}
