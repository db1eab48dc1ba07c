namespace Quandrel.Playtest;

/// <summary>Over two tails and past a banana to the kitchen, a slip on the next one, a tail after that, then all the way to the cake, and back to
/// the arcade.</summary>
public sealed class Walker : Playthrough
{
    private const string Game = "Walker", Hint = "To the cake: hold to step!";

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, Hint);
        await player.Picture("walker-1-bed");
        await NightWalker.WalkTo(player, 4.2f);
        await player.Picture("walker-2-tail");
        await NightWalker.WalkTo(player, 14.6f);
        await player.Rest(1);
        await player.Picture("walker-3-kitchen");
        await NightWalker.StepOn(player, "Peel");
        await player.Rest(.9);
        await player.Picture("walker-4-slip");
        await player.See("Begin Again");
        await player.Rest(.5);
        await player.Picture("walker-5-over");
        await player.Press("Begin Again");
        await player.See(Hint);
        await player.Rest(.5);
        await NightWalker.StepOn(player, "Sleeper");
        await player.Rest(.5);
        await player.Picture("walker-6-awake");
        await player.See("Woof!");
        await player.Press("Begin Again");
        await player.See(Hint);
        await NightWalker.WalkTo(player, 20.9f);
        await player.See("Yummy!");
        await player.Rest(.5);
        await player.Picture("walker-7-cake");
        await ArcadeDoor.Leave(player);
    }
}
