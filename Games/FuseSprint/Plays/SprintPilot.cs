namespace Quandrel.Playtest;

using Quandrel.FuseSprint;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;

/// <summary>
/// How one steers the row: to friends, away from blocks that would still stand, and through one gate of two. He sees as far as people do,
/// and his hand is no faster than theirs.
/// </summary>
public sealed class SprintPilot
{
    private const float Sight = 15, Edge = 3.6f, Step = .325f, Speed = 5, Steering = .14f, MostPerFrame = .16f;
    private const float BlockHalf = .58f, BlockDeep = .5f, Margin = .25f, Beside = 1.4f, Crossing = 1.5f, Touch = .45f, GateMiddle = 1.6f;
    private const float FriendWorth = 3, GateWorth = 6, Danger = 30, Loot = .15f, PerUnit = .1f, Trust = .75f, FireEnough = 1.5f;

    private readonly CharacterEngine row = Scenes.Find<CharacterEngine>() ?? throw new PlayException("There is no row of runners");
    private readonly List<RunnerCharacter> friends = Scenes.FindAll<RunnerCharacter>();
    private readonly List<Block> blocks = Scenes.FindAll<Block>();
    private readonly List<(GateBase Left, GateBase Right)> gates = [];
    private readonly Dictionary<GateBase, int> chosen = [];

    public SprintPilot()
    {
        foreach (var pair in Scenes.FindAll<GateBase>().GroupBy(static gate => gate.Object.Parent))
            if (pair.ToArray() is [var left, var right]) gates.Add((left, right));
    }

    /// <summary>Which gate he takes: -1 is the left one. Asked once for each pair, when he sees it.</summary>
    public Func<GateBase, GateBase, int> Choose { get; init; } = static (_, _) => -1;

    /// <summary>Runs into whatever stands there.</summary>
    public bool IsReckless { get; init; }

    /// <summary>Takes what helps more at that moment: power counts for the shots and for the end, speed only until no
    /// block stands any more.</summary>
    public int ChooseBetter(GateBase left, GateBase right) => Value(left) >= Value(right) ? -1 : 1;

    /// <summary>How far the row should go aside in this frame, in units.</summary>
    public float Steer()
    {
        if (row.Runners.Count == 0 || row.IsFinalRun) return 0;
        var (from, to, z) = (float.MaxValue, float.MinValue, 0f);
        foreach (var runner in row.Runners)
        {
            var place = runner.Transform.Position;
            (from, to, z) = (MathF.Min(from, place.X), MathF.Max(to, place.X), MathF.Max(z, place.Z));
        }

        float middle = (from + to) / 2, half = (to - from) / 2, best = float.MinValue, goal = middle;
        for (float x = -Edge + half; x <= Edge - half + .01f; x += Step)
        {
            float worth = Rate(x, x - middle, half, z) - MathF.Abs(x - middle) * PerUnit;
            if (worth > best) (best, goal) = (worth, x);
        }

        return Math.Clamp((goal - middle) * Steering, -MostPerFrame, MostPerFrame);
    }

    private float Rate(float x, float shift, float half, float z)
    {
        float worth = 0;
        foreach (var friend in friends)
        {
            if (friend == null || friend.HasDied || row.Runners.Contains(friend)) continue;
            var place = friend.Transform.Position;
            if (IsAhead(place.Z - z, out float near) && MathF.Abs(place.X - x) < half + Touch) worth += FriendWorth * near;
        }

        foreach (var block in blocks)
        {
            if (block == null) continue;
            var place = block.Transform.Position;
            float way = place.Z - BlockDeep - z;
            float passed = way > Crossing ? x : Math.Clamp(place.X, MathF.Min(x, x - shift), MathF.Max(x, x - shift));
            if (!IsAhead(way, out float near, Beside) || MathF.Abs(place.X - passed) > half + BlockHalf + Margin) continue;
            worth += IsReckless ? Danger * near : Survives(block, place.X, shift, way) ? -Danger * near : Loot;
        }

        foreach (var (left, right) in gates)
        {
            if (left == null || right == null || !IsAhead(left.Transform.Position.Z - z, out float near)) continue;
            if (!chosen.TryGetValue(left, out int side)) chosen[left] = side = Choose(left, right);
            worth += GateWorth * near * Math.Clamp(x * side / GateMiddle, -1, 1);
        }

        return worth;

        static bool IsAhead(float way, out float near, float behind = .6f)
        {
            near = 1.2f - way / Sight;
            return way > -behind && way < Sight;
        }
    }

    /// <summary>Whether a block would still stand when the row comes to it.</summary>
    private bool Survives(Block block, float x, float shift, float way)
    {
        float harm = 0;
        foreach (var runner in row.Runners)
            if (MathF.Abs(runner.Transform.Position.X + shift - x) < BlockHalf)
                harm += (runner.GetPower() + runner.GetAdditionalDamage()) * MathF.Max(0, way / Speed - .25f) / Interval(runner.GetFireRate());
        return harm * Trust < block.health;
    }

    private float Value(GateBase gate)
    {
        if (gate is not FireRateGate change) return 2;
        float before = row.Runners[0].GetFireRate(), amount = change.GetFireRateIncrease();
        float after = change.GetMode() == FireRateGate.Mode.Multiply ? before * amount : before + amount;
        return MathF.Min(Interval(before) / Interval(after) - 1, FireEnough);
    }

    private static float Interval(float rate) => MathF.Max(1f / WorldClock.FramesPerSecond, .5f - .03f * rate);
}
