/*
 * Holds the player's hats and hangs the worn one on figures. Each change goes to the save by a
 * command first, and the reactive properties are then read back from it; Initialize fills them at
 * the start. Attaching a hat loads its config and template, creates it under the parent and leaves
 * a loop running that swaps it whenever the current hat changes, until the token is cancelled or
 * the parent is destroyed.
 */
namespace Quandrel.Application.Hats;

using Quandrel.AddressableResources;
using Quandrel.Application.Hats.Analytics;
using Quandrel.Application.Hats.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Application.Utils.Engine;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Keeps the hats in the save, and their configs for as long as the application runs.</summary>
public sealed class HatsController(ISaveStateController saveStateController, IHatsAnalyticsController hatsAnalyticsController)
    : IHatsController, IInitializable, IDisposable
{
    /// <summary>The label of every hat config.</summary>
    public const string HAT_CONFIG_KEY = "HatConfig";

    private readonly ConfigShelf<HatConfig, IHatConfig> _cachedHatHandles = new(HAT_CONFIG_KEY);
    private readonly ReactiveDictionary<HatId, bool> _ownedHats = new();
    private readonly ReactiveProperty<bool> _hasNewHats = new();
    private readonly ReactiveProperty<Option<HatId>> _currentHat = new();

    public IReadOnlyReactiveDictionary<HatId, bool> Hats => _ownedHats;

    public ReadOnlyReactiveProperty<bool> HasNewHats => _hasNewHats;

    public ReadOnlyReactiveProperty<Option<HatId>> CurrentHat => _currentHat;

    public void Initialize()
    {
        // Nobody awaits this task, so the head's DestroyToken is what ends it.
        PlayerSkin.Current.PutOnHatForScreen = head => AttachCurrentHatToObject(head.Transform, head.DestroyToken).Forget();
        // A save without a hats record leaves the dictionary empty. The indexer, unlike Add,
        // accepts an id that comes twice.
        foreach (var record in saveStateController.GetCurrentState().HatsSaveState)
            foreach (var hat in record.UnlockedHats) _ownedHats[hat] = false;
        RefreshCurrentHat();
        RefreshNewHats();
    }

    public Task<Option<IHatConfig>> GetHatConfig(HatId hatId, CancellationToken ct) => _cachedHatHandles.Get(hatId.Value, ct);

    public Task<IEnumerable<IHatConfig>> GetAllHatConfigs(CancellationToken ct) => _cachedHatHandles.GetAll(ct);

    public void AddHat(HatId hatId, bool isNewHat)
    {
        saveStateController.ModifyState(new UnlockHatCommand(hatId, isNewHat), SerializationTime.NextFrame);
        // The event goes out only for a hat not yet owned; UnlockHatCommand likewise leaves an
        // owned one as it is.
        if (!_ownedHats.ContainsKey(hatId))
        {
            _ownedHats.Add(hatId, false);
            hatsAnalyticsController.SendHatObtained(hatId);
        }

        RefreshNewHats();
    }

    public void SetHatUsed(Option<HatId> hatToEquip)
    {
        // Has to come before RefreshCurrentHat, which reads the worn hat back from the save.
        saveStateController.ModifyState(new SetCurrentHatCommand(hatToEquip), SerializationTime.NextFrame);
        hatsAnalyticsController.SendHatSelected(hatToEquip);
        RefreshCurrentHat();
    }

    public void ClearNewHats()
    {
        saveStateController.ModifyState(new ClearNewHatsCommand(), SerializationTime.NextFrame);
        hatsAnalyticsController.SendHatsSeen();
        RefreshNewHats();
    }

    public async Task AttachCurrentHatToObject(Transform hatParentRoot, string hatParentObjectName, CancellationToken ct)
    {
        foreach (var hatParent in hatParentRoot.FindRecursive(hatParentObjectName)) await AttachCurrentHatToObject(hatParent, ct);
    }

    public async Task AttachCurrentHatToObject(Transform hatParent, CancellationToken ct)
    {
        // Remembered before the load: if the player changes from A to B while A's template loads,
        // the loop is handed A, finds B different and swaps at once.
        var hat = _currentHat.Value;
        var worn = await Hang(hat, hatParent, ct);
        ChangeWithCurrent(hat, worn, hatParent, ct).Forget();
    }

    public void Dispose() => _cachedHatHandles.Dispose();

    /// <summary>Whoever is given another hat in a screen above wears it when he comes back.</summary>
    private async Task ChangeWithCurrent(Option<HatId> hat, SceneObject? worn, Transform hatParent, CancellationToken ct)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ct, hatParent.Object.DestroyToken);
        // Only cancellation or another exception leaves the loop. FirstAsync looks at the current
        // value first, so a hat chosen during Hang is still noticed.
        while (true)
        {
            hat = await _currentHat.FirstAsync(next => !next.Equals(hat), end.Token);
            if (worn != null) worn.Destroy();
            worn = await Hang(hat, hatParent, end.Token);
        }
    }

    /// <summary>
    /// Gives null when no hat is worn, its config isn't found or its template has no asset.
    /// </summary>
    private async Task<SceneObject?> Hang(Option<HatId> hat, Transform hatParent, CancellationToken ct)
    {
        foreach (var id in hat)
            foreach (var config in await GetHatConfig(id, ct))
            {
                var template = await config.Template.LoadAssetAsTask(ct);
                foreach (var loaded in template.Asset)
                {
                    var worn = loaded.Create(hatParent.Object);
                    // The hat on the head still needs the loaded template, so it is released only
                    // when that object is destroyed.
                    template.RegisterTo(worn.DestroyToken);
                    return worn;
                }

                // Reached only when no asset was loaded: no object exists whose end could release
                // the template.
                template.Dispose();
            }

        return null;
    }

    private void RefreshCurrentHat() =>
        _currentHat.Value = saveStateController.GetCurrentState().HatsSaveState.FlatMap(static record => record.CurrentHat);

    private void RefreshNewHats() =>
        _hasNewHats.Value = saveStateController.GetCurrentState().HatsSaveState.Exists(static record => record.NewHatItems.Any());
}
