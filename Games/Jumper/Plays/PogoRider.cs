namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Who knows how long to hold.</summary>
public static class PogoRider
{
    public static global::Jumper Jumper =>
        Scenes.Find<global::Jumper>() ?? throw new PlayException($"Nobody jumps here. On the screen: {Sight.Describe()}");

    /// <summary>To the middle of the next back.</summary>
    public static async Task Jump(Player player)
    {
        var jumper = Jumper;
        await player.Rest(.7);
        await Leap(player, jumper.Next!.Transform.Position.Z - jumper._player.Position.Z);
        await player.Until(() => jumper.IsOnGround, "a landing");
    }

    /// <summary>So short that the first half of the gap is the end.</summary>
    public static async Task Miss(Player player)
    {
        var jumper = Jumper;
        await player.Rest(.7);
        var next = jumper.Next!.Transform;
        await Leap(player, next.Position.Z - jumper._player.Position.Z - next.Scale.Z / 2 - .35f);
        await player.Until(() => jumper.IsDead, "the end");
    }

    private static async Task Leap(Player player, float distance)
    {
        var jumper = Jumper;
        await player.Hold(Player.At(.5f, .5f), (distance - jumper._minJumpDistance) / jumper._jumpChargeSpeed);
        await player.Until(() => !jumper.IsOnGround, "a jump");
    }
}
