namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.PileDelve;

/// <summary>Clicks on and on without looking, five times a second.</summary>
public sealed class BlindClicker(Random chance)
{
    private const int Shortest = 4, Longest = 8, LongestRest = 9;

    private int left;
    private bool isHeld;

    public bool IsHolding()
    {
        if (left-- > 0) return isHeld;
        isHeld = !isHeld;
        left = chance.Next(Shortest, (isHeld ? Longest : LongestRest) + 1);
        return isHeld;
    }
}

/// <summary>
/// Looks down the next seven rings and decides; the finger follows a fifth of a second later, never quite as intended. Where only a
/// ring or two are open it taps.
/// </summary>
public sealed class CarefulDelver(PileDelveEngine engine, Random chance)
{
    private const int Delay = 12, Sight = 7, Tap = 5, RestAfterTap = 20, Patience = 75;
    private const float Frame = 1 / 60f, Margin = 7, Misjudgement = 0.12f;

    private readonly Queue<bool> nerves = new(Enumerable.Repeat(false, Delay));
    private readonly Queue<bool> plan = [];
    private int waited;

    public bool IsHolding()
    {
        if (plan.Count == 0) Decide();
        nerves.Enqueue(plan.Dequeue());
        return nerves.Dequeue();
    }

    private void Decide()
    {
        var ball = engine._ball;
        int open = ball.IsCaught ? 0 : CountOpenRings(ball);
        if (ball.IsFalling)
        {
            waited = 0;
            plan.Enqueue(open > 0);
            return;
        }

        bool begins = open == Sight || open >= 4 && waited > Patience / 2 || open > 0 && waited > Patience;
        waited++;
        if (!begins) Plan(false, 1);
        else if (open > 2) Plan(true, Delay + 2);
        else
        {
            Plan(true, Tap);
            Plan(false, RestAfterTap);
        }
    }

    private void Plan(bool isHolding, int frames)
    {
        for (int i = 0; i < frames; i++) plan.Enqueue(isHolding);
    }

    /// <summary>How many rings in a row can be broken from the moment at which the finger will have moved.</summary>
    private int CountOpenRings(BallBehaviour ball)
    {
        float delay = Delay * Frame * (1 + Misjudgement * (float)(chance.NextDouble() * 2 - 1));
        float burning = engine.IsBoostActive.CurrentValue ? engine.BoostTimerAmount.CurrentValue * ball._boostTime - delay : 0;
        float speed = ball._fallspeed * (burning > 0 ? ball._boostSpeedIncrease : 1);
        float height = ball._ball.Position.Y - (ball.IsFalling ? speed * delay : 0);
        int open = 0;
        foreach (var ring in engine._stack.Rings)
        {
            float way = height - ring.Transform.Position.Y;
            if (ring.Dead || way < -0.3f) continue;
            float fall = MathF.Max(0, way / speed);
            if (fall > burning - 0.15f && !IsOpen(ring, delay + fall)) return open;
            if (++open == Sight) return open;
        }

        return Sight;
    }

    private bool IsOpen(Ring ring, float later)
    {
        float angle = ring.Transform.Angles.Y + engine._stack._defaultRotateSpeed * later;
        return SegmentAt(angle - Margin).Breakable && SegmentAt(angle + Margin).Breakable;

        Segment SegmentAt(float at)
        {
            int count = ring.Segments.Count, place = (int)MathF.Round(at * count / 360) % count;
            return ring.Segments[place < 0 ? place + count : place];
        }
    }
}
