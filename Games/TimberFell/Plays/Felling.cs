/*
 * Plays one round of the woodcutting game for each call of PlayRound: trees are felled and logs
 * sold until the gate opens, then he walks out through it. The finished level is kept in a field,
 * and CanBegin stays false while that same level is the one in the scene.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.WoodLogs;

/// <summary>Nobody loses a wood; who is not good takes longer.</summary>
internal sealed class Felling() : Trade("Timber Fell", "TimberFell")
{
    private const float Detour = 20;

    private LevelBehaviour? felled;

    public override IEnumerable<string> Sights => LevelList.Plans.Select(static plan => $"{plan.Region.Name} wood");

    /// <summary>In later woods he loses his way.</summary>
    public override float Minutes => 4;

    public override int Shifts => 6;

    public override string Record => """{"CompletedLevelCount":1,"CoinsAmount":50}""";

    protected override bool CanBegin => Scenes.Find<WoodLogCollectionStack>() != null && Scenes.Find<LevelBehaviour>() != felled;

    public override async Task PlayRound(Player player, bool wins)
    {
        // Losing only adds a rest of 20; the level is finished either way.
        if (!wins) await player.Rest(Detour);
        await player.Rest(2);
        await Woodcutter.FinishLevel(player);
        // Stored before leaving, so that CanBegin compares with the level just finished.
        felled = Scenes.Find<LevelBehaviour>();
        await Woodcutter.Leave(player);
    }
}
