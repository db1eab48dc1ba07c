namespace Quandrel.Playtest;

using Quandrel.Application;
using Quandrel.Runtime;

/// <summary>An hour on the board: everybody who waited for a home has one, and there is always something left to do.</summary>
public sealed class VillageFuseForLong : Playthrough
{
    /// <summary>The player has a board from an earlier game, so the first island does not keep him.</summary>
    public override Task Start(CancellationToken ct)
    {
        File.WriteAllText(Path.Combine(Product.DataFolder, "VillageFuseData.json"),
            """{"Blocks":[],"CompletedCharacterBlocks":[],"Playerlevel":0,"TutorialStep":0}""");
        return base.Start(ct);
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Village Fuse");
        await player.See("Tap to raise land!", 60);
        await player.Rest(1);
        await Islander.RaiseLand(player);
        await player.See("Press add to get item containers", 60);
        for (int level = 2; level <= 6; level++)
        {
            double begun = Clock.Time;
            await Islander.Merge(player, () => Islander.Board.PlayerLevel >= level, $"level {level}");
            Player.Note($"Level {level}",
                $"{(Clock.Time - begun) / 60:0.0} min, {Islander.Board.HouseCount} houses, {GenericCoinUI.Instance!.CoinCount} coins");
            await player.Rest(2);
            await player.Picture($"villagefuse-long-{level}");
        }

        double sixth = Clock.Time;
        await Islander.Merge(player, static () => Islander.Board.CompletedCharacterBlocks.Count == 5, "homes for everybody");
        Player.Note("Homes for everybody", $"{(Clock.Time - sixth) / 60:0.0} min");
        await player.Rest(15);
        await player.Picture("villagefuse-long-homes");
        Player.Expect(0, Islander.Board.Characters.Count, "People without a home");
    }
}
