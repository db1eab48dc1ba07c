namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// An evening in the garden: whoever rests there turns to us and throws a ball to his friends, who leap and head it back, one after the other.
/// </summary>
internal sealed class PlaysBall : Component
{
    private const float StandsFor = .15f, TurnRate = 9;
    private const float Rests = .5f, Still = .3f, Flight = .62f, Arc = .5f, HighArc = .95f, Size = .54f, Pace = 9;

    /// <summary>Where the ball is touched: over his hands, and on a friend's head.</summary>
    private const float Overhead = 2, FriendsHead = 1.5f;
    private const float Farthest = 2.6f, HopHeight = .42f, Touching = .4f;

    /// <summary>Degrees by which his arms stand off while he waits for the ball and when he hits it. Stretched, they are seen beside him.</summary>
    private const float Waiting = 104, Hitting = 142, Forward = 12, Stretch = 1.4f;

    private const int Stripes = 6;

    /// <summary>Not those of the awning before which it flies.</summary>
    private static readonly Rgba[] Colours = [Palette.Yellow, Palette.Blue];

    private static readonly Vector3 Spin = new(260, 90, 0);

    private static readonly MeshRecipe Striped = new("Garden Ball", 850, static () => Kit.Ball(.5f, 4)
        .Paint(static (p, _) => Colours[(int)((MathF.Atan2(p.Z, p.X) / MathF.Tau + 1) * Stripes) % Colours.Length]).Gloss(.6f));

    private readonly SceneObject ball = new("Ball", scale: 0);
    private Vector3 place, from;
    private float restsFor, shown, flown;
    private NPC? partner;
    private int throws;
    private bool comesBack;
    private GreetsUs? greets;
    private Animator? puppet;
    private Transform?[] arms = [];
    private Transform? eyes, lids;

    public required GridManager Grid { get; init; }

    protected override void OnCreated()
    {
        var skin = Striped.Drawn();
        skin.Material.Glow = .2f;
        ball.Add(skin);
        ball.SetActive(false);
        Object.Add(ball);
    }

    protected override void OnLateUpdate()
    {
        // the look comes along from game to game, and may not be the one of this scene
        var look = Manager.Exists(out var manager) ? manager.characterVisuals : null;
        if (look == null || look.animator == null) return;
        var now = look.Transform.Position;
        restsFor = Vector3.Distance(now, place) > Still * Clock.Delta ? 0 : restsFor + Clock.Delta;
        place = now;
        if (restsFor > StandsFor && !Grid.IsOnMap && look.trackingPoint is { } feet && feet.Object != null)
            feet.TurnTo(Stage.Current.Camera.Position, Clock.Share(TurnRate));
        bool plays = restsFor > Rests && !Grid.IsOnMap && look.Transform.LocalScale.Y > Touching;
        if (greets == null) greets = look.Object.GetInChildren<GreetsUs>(includeInactive: true);
        if (greets != null) greets.Enabled = !plays;        // he has no hand free to wave
        shown = shown.Nearing(plays ? 1 : 0, Pace);
        if (!plays && shown < .02f)
        {
            if (ball.ActiveSelf) ball.SetActive(false);
            return;
        }

        if (!ball.ActiveSelf) Begin();
        Fly();
        if (plays) Reach(look.animator);
    }

    private static Vector3 Above(Vector3 feet, float height) => feet + new Vector3(0, height, 0);

    /// <summary>Whose turn it is among the friends who stand beside him.</summary>
    private NPC? FindPartner()
    {
        var near = Scenes.FindAll<NPC>();
        near.RemoveAll(friend => Vector3.Distance(friend.Transform.Position, place) > Farthest);
        return near.Count > 0 ? near[throws++ % near.Count] : null;
    }

    private void Begin()
    {
        (from, flown, partner, comesBack) = (Above(place, Overhead), 0, null, true);
        ball.SetActive(true);
    }

    private void Fly()
    {
        flown += Clock.Delta / Flight;
        if (partner != null && Vector3.Distance(partner.Transform.Position, place) > Farthest)
            (partner, comesBack, from) = (null, true, ball.Transform.Position);
        var goal = comesBack || partner == null ? Above(place, Overhead) : Above(partner.Transform.Position, FriendsHead);
        if (flown >= 1)
        {
            (from, flown) = (goal, 0);
            comesBack = !comesBack || (partner = FindPartner()) == null;
            return;
        }

        float arc = partner == null ? HighArc : Arc;
        ball.Transform.Position = Above(Vector3.Lerp(from, goal, flown), 4 * arc * flown * (1 - flown));
        ball.Transform.LocalScale = new(Size * shown);
        ball.Transform.LocalAngles = Spin * Clock.Time;
        if (partner == null || partner.Object.Find("Rig") is not { } rig) return;
        float hop = Touch(isGoal: !comesBack);
        if (hop > 0) rig.Transform.LocalPosition = rig.Transform.LocalPosition with { Y = hop * HopHeight };
    }

    /// <summary>How near the ball is to somebody's touch, 1 at that moment.</summary>
    private float Touch(bool isGoal) => MathF.Max(0, 1 - (isGoal ? 1 - flown : flown) / Touching);

    /// <summary>Both hands up, and no blink: he follows the ball.</summary>
    private void Reach(Animator figure)
    {
        if (!ReferenceEquals(figure, puppet))
            (puppet, arms, eyes, lids) = (figure, [Find("Arm.L"), Find("Arm.R")], Find("Eyes"), Find("Shut Eyes"));
        float off = float.Lerp(Waiting, Hitting, partner == null ? MathF.Max(Touch(true), Touch(false)) : Touch(comesBack));
        for (int i = 0; i < arms.Length; i++)
            if (arms[i] is { } arm) (arm.LocalAngles, arm.LocalScale) = (new(-Forward, 0, (i * 2 - 1) * off), new(1, Stretch, 1));
        if (eyes is null || lids is null) return;
        (eyes.LocalScale, lids.LocalScale) = (Vector3.One, Vector3.Zero);

        Transform? Find(string joint) => figure.Object.FindDeep(joint)?.Transform;
    }
}
