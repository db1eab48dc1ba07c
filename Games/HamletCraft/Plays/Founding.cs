/*
 * Plays rounds from a saved record: once a village exists and is not busy, Mason finishes the
 * current level, and the round ends when its closing words appear.
 */
namespace Quandrel.Playtest;

using Quandrel.HamletCraft;
using Quandrel.Runtime;

/// <summary>Founds villages for a living.</summary>
internal sealed class Founding() : Trade("Hamlet Craft", "HamletCraft")
{
    public override string Record => """{"Level":3,"Coins":100}""";

    protected override bool CanBegin => Scenes.Find<HamletCraftEngine>() is var village && village != null && !village.IsBusy;

    public override async Task PlayRound(Player player, bool wins)
    {
        await Mason.FinishLevel(player);
        await player.See("A home for all!");
    }
}
