/*
 * Runs the chopping of a level's trees: the scene's engine shows them, and the save state is where
 * their remaining health is kept. SetupAfterSceneLoad must come first, since it fetches the
 * engine; SetupAfterLevelLoad then has the trees numbered and restores the saved ones.
 * ChopTreesInRange gives one blow to each standing tree near the player, through ChopTree, which
 * yields logs, or ChopGoldenTree, which yields a power-up. Both write the new health to the save
 * state, where the next blow reads it. While there is no engine, the loops over the option are
 * skipped.
 */
namespace Quandrel.TimberFell.Trees;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Haptics;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Sounds;
using Quandrel.TimberFell.WoodLogs;
using Quandrel.Utils;
using R3;

/// <summary>Takes health off trees, drops their logs, and puts both back as they were left.</summary>
public sealed class TreeController(
    IAddressableResourcesProvider<ISoundsConfig> soundsConfigProvider,
    IWoodLogsController woodLogsController,
    ISceneEnginesController sceneEnginesController,
    ISaveStateController saveStateController,
    IPowerUpController powerUpController,
    IWaypointGuideController waypointGuideController,
    IHapticsController hapticsController,
    ISoundsController soundsController,
    CancellationToken cancellationToken) : ITreeController, IDisposable
{
    /// <summary>
    /// A tree with a health multiplier of 1 falls after this many blows at level-start strength.
    /// Whole and four times damaged make the states 4 to 0, so HighestState is one less than Blows,
    /// and TreeEngine.StateChanges must agree with it.
    /// </summary>
    private const int Blows = 5, HighestState = 4;
    private const float BetweenChopSounds = 0.05f;

    /// <summary>Shares of the health below this are what rounding leaves of nothing.</summary>
    private const float Nothing = 0.001f;

    private readonly CompositeDisposable _disposables = [];
    private readonly ReactiveProperty<int> _totalPossibleLogCount = new(0);
    private readonly ReactiveProperty<bool> _hasChoppedFirstTree = new(false);
    private Option<ISoundsConfig> _soundsConfig;
    private Option<ITreeEngine> _treeEngine;

    public bool HasTreesInRange => _treeEngine.Exists(static engine => engine.TreesInPlayerRange.Count > 0);

    public ReadOnlyReactiveProperty<int> TotalPossibleLogCount => _totalPossibleLogCount;

    public async Task SetupAfterSceneLoad(CancellationToken ct)
    {
        _treeEngine = sceneEnginesController.GetEngineAtSceneRoot<ITreeEngine>();
        _soundsConfig = await soundsConfigProvider.Get(ct);
        foreach (var engine in _treeEngine)
        {
            // Relayed into a property of this class, so that others can subscribe before a scene
            // has been loaded.
            _disposables.Add(engine.TotalPossibleLogCount.Subscribe(count => _totalPossibleLogCount.Value = count));
            engine.FirstTreesTarget.Setup(_hasChoppedFirstTree.Select(static hasChopped => !hasChopped));
            waypointGuideController.AddWaypoint(engine.FirstTreesTarget);
        }
    }

    public void SetupAfterLevelLoad(float playerStrengthAtLevelStart)
    {
        foreach (var engine in _treeEngine)
        {
            // Numbers the trees, so it has to run before Restore looks up saved ids.
            engine.Setup();
            var record = saveStateController.GetTimberFellSaveState();
            // The pointer to the first trees stays hidden once a level was completed or the save
            // holds any tree.
            _hasChoppedFirstTree.Value = record.Exists(static saved => saved.CompletedLevelCount >= 1 || saved.Trees.Any());
            foreach (var saved in record)
                foreach (var tree in saved.Trees) Restore(engine, tree, playerStrengthAtLevelStart);
        }
    }

    public void ChopTreesInRange(Vector3 playerPosition, float playerStrength, float playerStrengthAtLevelStart)
    {
        foreach (var engine in _treeEngine)
        {
            // Copied, because KillTree takes a felled tree out of the engine's list while this
            // loop is still running.
            TreeId[] near = [.. engine.TreesInPlayerRange];
            PlayChopSounds(near.Length).Forget();
            foreach (var id in near)
                foreach (var (config, type) in (engine.GetTreeConfig(id), engine.GetTreeType(id)).Join())
                {
                    float initial = GetInitialHealth(config, playerStrengthAtLevelStart), before = GetRemainingHealth(id, initial);
                    if (before <= 0) continue;      // it lies already
                    _hasChoppedFirstTree.Value = true;
                    if (engine.IsGoldenTree(id)) ChopGoldenTree(engine, id, playerPosition, initial, before);
                    else ChopTree(engine, id, type, config, playerPosition, playerStrength, initial, before);
                }
        }
    }

    /// <summary>
    /// Plays the coin sound and a light haptic on each call, so call it once for each log sold and
    /// not merely to look up the price. Without an engine the reward is 0.
    /// </summary>
    public int GetCoinRewardForTreeTypeLog(TreeType treeType)
    {
        soundsController.Play(_soundsConfig, static sounds => sounds.CoinCollectingSound);
        hapticsController.LightFeedback();
        return _treeEngine.Match(engine => engine.GetTreeConfig(treeType).CoinsPerLog, static () => 0);
    }

    public void Dispose() => _disposables.Dispose();

    /// <summary>4 is whole, 0 the worst.</summary>
    internal static int GetDamageState(float health, float initialHealth) =>
        Math.Clamp((int)(health / initialHealth * Blows - 0.01f), 0, HighestState);

    /// <summary>
    /// Strength 10 and a multiplier of 1 give 50. The strength at level start is used, not the
    /// current one: upgrades then fell trees in fewer blows, and a saved health is measured on the
    /// same scale when it is restored.
    /// </summary>
    private static float GetInitialHealth(ITreeConfig config, float strengthAtLevelStart) => config.HealthMultiplier * strengthAtLevelStart * Blows;

    private void Restore(ITreeEngine engine, ITimberFellTreeSaveState saved, float strengthAtLevelStart)
    {
        var id = new TreeId(saved.TreeId);
        // Logs still on the ground come back for felled and standing trees alike, as long as the
        // id names a tree of this level.
        foreach (var (logs, position) in (saved.Logs, engine.GetTreePosition(id)).Join())
            woodLogsController.SpawnInitialLogs(id, new(logs.TreeTypeIndex), position, logs.Amount);
        if (saved.RemainingHealth <= 0) engine.DestroyTreeImmediately(id);
        else
            foreach (var config in engine.GetTreeConfig(id))
                engine.SetTreeDamageStateImmediately(id, GetDamageState(saved.RemainingHealth, GetInitialHealth(config, strengthAtLevelStart)));
    }

    private void ChopTree(
        ITreeEngine engine, TreeId id, TreeType type, ITreeConfig config, Vector3 playerPosition, float strength, float initial, float before)
    {
        // May drop below zero and is saved that way; whoever reads it takes zero or less as
        // felled.
        float after = before - strength;
        saveStateController.ModifyState(new SetTreeHealthTimberFellCommand(id, after), SerializationTime.NextFrame);
        // With 50 initial health, a blow of 10 leaves 40: 40 / 50 * 5 - 0.01 = 3.99, so state 4
        // becomes 3. The 0.01 makes an exact fifth count for the lower state.
        int oldState = GetDamageState(before, initial), newState = GetDamageState(after, initial);
        // One blow may cross several states and pays for each: 50 down to 25 goes from 4 to 2, two
        // steps. A weak blow, say 100 down to 90, stays in state 4 and yields 0 logs.
        int logs = config.LogsPerStateChange * Math.Max(oldState - newState, 0);
        if (after > 0)
        {
            engine.SetTreeDamageStateAndAnimateDamage(id, newState, playerPosition, oldState > newState);
            hapticsController.LightFeedback();
        }
        else
        {
            // Comes on top of the steps crossed by this blow, so a tree felled at one stroke
            // yields as many logs as one felled slowly.
            logs += config.LogsPerKill;
            engine.KillTree(id);
            soundsController.Play(_soundsConfig, static sounds => sounds.TreeFelledSound);
            hapticsController.HeavyFeedback();
        }

        // Still finds a felled tree, because KillTree leaves it in the engine's numbered list.
        foreach (var position in engine.GetTreePosition(id)) woodLogsController.SpawnLogs(id, type, position, logs);
    }

    /// <summary>Falls at the fifth blow, whatever the player's strength.</summary>
    private void ChopGoldenTree(ITreeEngine engine, TreeId id, Vector3 playerPosition, float initial, float before)
    {
        hapticsController.LightFeedback();
        // A fifth of the initial health goes with each blow, so playerStrength isn't needed here.
        float after = before - initial / Blows;
        // Five subtractions in floating point may leave a tiny rest, which would otherwise demand
        // a sixth blow.
        if (after < initial * Nothing) after = 0;
        saveStateController.ModifyState(new SetTreeHealthTimberFellCommand(id, after), SerializationTime.NextFrame);
        if (after > 0)
        {
            // The shares 0.8, 0.6, 0.4 and 0.2 times 4 truncate to 3, 2, 1 and 0, the states that
            // GetDamageState gives when the tree is restored.
            engine.SetTreeDamageStateAndAnimateDamage(id, (int)(after / initial * HighestState), playerPosition, stateChanged: true);
            return;
        }

        soundsController.Play(_soundsConfig, static sounds => sounds.PowerUpSpawnSound);
        foreach (var (powerUp, position) in (engine.GetPowerUpFromGoldenTree(id), engine.GetTreePosition(id)).Join())
            powerUpController.SpawnPowerUp(powerUp, position);
        engine.KillTree(id);
    }

    /// <summary>
    /// A tree without an entry in the save hasn't been hit yet and has its full health.
    /// </summary>
    private float GetRemainingHealth(TreeId id, float initial)
    {
        foreach (var record in saveStateController.GetTimberFellSaveState())
            foreach (var tree in record.Trees)
                if (tree.TreeId == id.Value) return tree.RemainingHealth;
        return initial;
    }

    /// <summary>
    /// Spaces the sounds 0.05 seconds apart, one for each tree in range, so that they don't all
    /// start together. The caller doesn't wait for it.
    /// </summary>
    private async Task PlayChopSounds(int count)
    {
        for (int i = 0; i < count; i++)
        {
            foreach (var config in _soundsConfig)
                if (config.WoodCuttingSounds is { Count: > 0 } sounds)
                    soundsController.Play(sounds[Dice.Next(sounds.Count)], 1, 1, ISoundsController.Source.FX1);
            await Wait.Seconds(BetweenChopSounds, cancellationToken);
        }
    }
}
