namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Who waits until the free hand is high and has good ice behind it.</summary>
public static class IceClimber
{
    private const float High = 1, Lower = .8f, Margin = .16f, Edge = 1.7f, Easy = .4f, Patience = 2;

    public static global::Climber Climber => Engine.Player is var climber && climber != null ? climber : throw new PlayException("Nobody climbs yet");

    public static ClimberEngine Engine =>
        Scenes.Find<ClimberEngine>() ?? throw new PlayException($"Nobody climbs here. On the screen: {Sight.Describe()}");

    public static async Task ClimbTo(Player player, float metres)
    {
        var climber = Climber;
        while (climber._score < metres)
        {
            float wanted = High;
            await player.Until(() => (wanted -= Lower * Clock.Delta) > -9 && IsGood(climber, wanted), "a hold");
            await player.Tap(Player.At(.5f, .5f));
            Player.Expect(false, climber.Dead, $"Lost at {climber._score} m");
        }
    }

    /// <summary>Takes hold of whatever there is until it is the wrong thing.</summary>
    public static async Task Fall(Player player)
    {
        var climber = Climber;
        while (!climber.Dead)
        {
            float until = Clock.Time + Patience;
            await player.Until(() => Clock.Time > until || !IsSolid(climber.NextPoint.Position), "the wrong thing");
            await player.Tap(Player.At(.5f, .5f));
        }
    }

    /// <summary>Each hand keeps to its own side, or there is only air for the other one.</summary>
    private static bool IsGood(global::Climber climber, float height)
    {
        var hand = climber.NextPoint.Position;
        float aside = climber.NextPoint == climber._leftPoint ? -hand.X : hand.X, ease = MathF.Max(0, Easy - height) * .4f;
        if (hand.Y < climber._pivotPoint.Position.Y + height || aside < -ease || aside > Edge + ease) return false;
        for (int i = 0; i < 4; i++)
            if (!IsSolid(hand + new System.Numerics.Vector3(i % 2 * 2 - 1, i / 2 * 2 - 1, 0) * Margin)) return false;
        return true;
    }

    private static bool IsSolid(System.Numerics.Vector3 hand) => global::Climber.Feel(hand, out var wall) && wall != null && wall.Climbable;
}
