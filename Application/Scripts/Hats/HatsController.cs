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
        PlayerSkin.Current.PutOnHatForScreen = head => _currentHat.Subscribe(_ => ChangeHat(head)).RegisterTo(head.DestroyToken);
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
        if (!_ownedHats.ContainsKey(hatId))
        {
            _ownedHats.Add(hatId, false);
            hatsAnalyticsController.SendHatObtained(hatId);
        }

        RefreshNewHats();
    }

    public void SetHatUsed(Option<HatId> hatToEquip)
    {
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
        foreach (var hat in _currentHat.Value)
            foreach (var config in await GetHatConfig(hat, ct)) await Hang(config, hatParent, ct);
    }

    public void Dispose() => _cachedHatHandles.Dispose();

    /// <summary>Also when he puts on another one in a screen above.</summary>
    private void ChangeHat(SceneObject head)
    {
        foreach (var worn in head.Children) worn.Destroy();
        AttachCurrentHatToObject(head.Transform, head.DestroyToken).Forget();
    }

    private static async Task Hang(IHatConfig config, Transform hatParent, CancellationToken ct)
    {
        var template = await config.Template.LoadAssetAsTask(ct);
        foreach (var loaded in template.Asset)
        {
            template.RegisterTo(loaded.Create(hatParent.Object).DestroyToken);
            return;
        }

        template.Dispose();
    }

    private void RefreshCurrentHat() =>
        _currentHat.Value = saveStateController.GetCurrentState().HatsSaveState.FlatMap(static record => record.CurrentHat);

    private void RefreshNewHats() =>
        _hasNewHats.Value = saveStateController.GetCurrentState().HatsSaveState.Exists(static record => record.NewHatItems.Any());
}
