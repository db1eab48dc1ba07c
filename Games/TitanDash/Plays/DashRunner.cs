namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TitanDash;
using static Quandrel.TitanDash.TitanDashStatic;

/// <summary>
/// How one plays the runner: look some rows ahead, steer to where most of the own colour stands, keep away from thorns and other people's
/// walls, and tap as fast as fingers can.
/// </summary>
public sealed class DashRunner(Player player)
{
    private const float Patience = 90, Ahead = 11, PerUnit = .12f, Danger = 60;
    private const float Steering = .06f, MostPerFrame = .04f, Edge = .05f, BetweenTaps = .1f, BetweenIdleTaps = .35f, DriftSpeed = .9f;

    /// <summary>Places across the road between which it chooses: on the lanes and between them.</summary>
    private static readonly float[] Places = [-1.5f, -1.125f, -.75f, -.375f, 0, .375f, .75f, 1.125f, 1.5f];

    private static Vector2 Rest => Player.At(.5f, .3f);

    private TitanDashLevelVisuals? level;
    private List<CollectableVisual> collectables = [];
    private List<SizeColorGateVisual> gates = [];
    private List<WallVisual> walls = [];
    private List<(CollisionTrapCollider Trap, float LastX)> traps = [];
    private readonly List<(float Place, float Weight)> dangers = [];
    private TitanDashCharacterVisuals runner = null!;

    /// <summary>Looks at nothing: drifts from side to side, and taps now and then.</summary>
    public bool IsCareless { get; init; }

    /// <summary>Plays well, but for the thorns and walls that he looks for.</summary>
    public bool IsReckless { get; init; }

    public static bool HasLost => Sight.Find("Ouch!") is not null;

    public static bool HasWon => Sight.Find("Victory!") is not null;

    public static bool IsFighting => Sight.Find("Tap!") is not null;

    /// <summary>Steers until something has happened.</summary>
    public async Task Run(Func<bool> until, string what)
    {
        LookAround();
        var finger = Rest;
        Input.Hands.Press(finger);
        await Wait.NextFrame(player.End);
        try
        {
            await player.Until(() =>
            {
                if (until()) return true;
                finger = Steer(finger);
                return false;
            }, what, Patience);
        }
        finally { Input.Hands.Release(); }
    }

    /// <summary>From the end of the road until one of both is down.</summary>
    public async Task Fight()
    {
        while (!HasWon && !HasLost)
        {
            await player.Tap(Player.At(.5f, .5f));
            await player.Rest(IsCareless ? BetweenIdleTaps : BetweenTaps);
        }
    }

    /// <summary>What stands on the road is the same until the level ends.</summary>
    private void LookAround()
    {
        var now = Scenes.Find<TitanDashLevelVisuals>() ?? throw new PlayException($"There is no road. On the screen: {Sight.Describe()}");
        if (now == level) return;
        level = now;
        runner = Scenes.Find<TitanDashCharacterVisuals>()!;
        collectables = now.Object.GetAllInChildren<CollectableVisual>();
        gates = now.Object.GetAllInChildren<SizeColorGateVisual>();
        walls = now.Object.GetAllInChildren<WallVisual>();
        traps = now.Object.GetAllInChildren<CollisionTrapCollider>().ConvertAll(static trap => (trap, trap.Transform.Position.X));
    }

    /// <summary>Moves the finger as far as the runner still has to go, at a pace that a hand can keep.</summary>
    private Vector2 Steer(Vector2 finger)
    {
        float x = runner.Transform.Position.X, best = float.MinValue, goal = 0;
        Foresee();
        foreach (float place in Places)
        {
            float worth = Rate(place) - MathF.Abs(place - x) * PerUnit;
            if (worth > best) (best, goal) = (worth, place);
        }

        if (IsCareless) goal = MathF.Sin(Clock.Time * DriftSpeed) * Places[^1];

        finger.X += Math.Clamp((goal - x) * Steering, -MostPerFrame, MostPerFrame) * GameView.Width;
        if (finger.X > GameView.Width * Edge && finger.X < GameView.Width * (1 - Edge))
        {
            Input.Hands.Move(finger);
            return finger;
        }

        // At the edge of the glass the finger is lifted and set down again in the middle.
        Input.Hands.Release();
        Input.Hands.Press(Rest);
        return Rest;
    }

    /// <summary>Where the thorns will be when the runner comes to them: those that roll turn back at the edge of the road.</summary>
    private void Foresee()
    {
        const float edge = 1.12f;
        dangers.Clear();
        for (int i = 0; i < traps.Count; i++)
        {
            var (trap, last) = traps[i];
            var there = trap.Transform.Position;
            traps[i] = (trap, there.X);
            float way = there.Z - runner.Transform.Position.Z,
                frames = MathF.Max(way, 0) / runner.GetMovementSpeedPerSecond * WorldClock.FramesPerSecond;
            if (way is < -.5f or > Ahead) continue;
            float x = there.X + (there.X - last) * frames;
            if (MathF.Abs(x) > edge && there.X != last) x = MathF.CopySign(2 * edge, x) - x;
            dangers.Add((x, 1.3f - way / Ahead));
        }
    }

    private float Rate(float place)
    {
        float worth = 0, from = runner.Transform.Position.Z;
        foreach (var one in collectables)
            if (IsMet(one, .62f, out float weight))
                worth += weight * (one.CollectableType != CollectableType.Character ? .4f : IsOwn(one.Color) ? 1 : -1);
        foreach (var gate in gates)
            if (IsMet(gate, 1, out float weight)) worth += weight * (IsOwn(gate.Color) ? gate.SizeScore : -gate.SizeScore);
        foreach (var wall in walls)
            if (wall._color != Color.NoColor && IsMet(wall, 1.2f, out float weight))
                worth += weight * (IsOwn(wall._color) != IsReckless ? 2 : IsReckless ? Danger : -Danger);
        foreach (var (there, weight) in dangers)
            if (MathF.Abs(there - place) < 1.4f) worth -= weight * (IsReckless ? -Danger : Danger);
        return worth;

        bool IsOwn(Color colour) => colour == runner.Color;

        bool IsMet(Component thing, float reach, out float weight)
        {
            weight = 0;
            if (thing == null || !thing.Object.IsActive) return false;
            var there = thing.Transform.Position;
            float way = there.Z - from;
            weight = 1.3f - way / Ahead;
            return way is > -.5f and < Ahead && MathF.Abs(there.X - place) < reach;
        }
    }
}
