namespace Quandrel.Playtest;

/// <summary>Twelve metres up a cliff of ice, a fall into the mouth below, higher than that in the second try, and back to the arcade.</summary>
public sealed class Climber : Playthrough
{
    private const string Game = "Climber", Hint = "Tap when your free hand is up!";

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, Hint);
        await player.Picture("climber-1-foot");
        await IceClimber.ClimbTo(player, 6);
        await player.Picture("climber-2-above");
        await IceClimber.ClimbTo(player, 12);
        await player.See("Climbed: 12m");
        await player.Picture("climber-3-twelve");
        await IceClimber.Fall(player);
        await player.Rest(.5);
        await player.Picture("climber-4-fall");
        await player.See("Begin Again");
        await player.Rest(.8);
        await player.Picture("climber-5-over");
        await player.Press("Begin Again");
        await player.See(Hint);
        await IceClimber.ClimbTo(player, 30);
        await ArcadeDoor.Leave(player);
    }
}
