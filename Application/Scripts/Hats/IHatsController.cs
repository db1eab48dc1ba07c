namespace Quandrel.Application.Hats;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The hats that the player owns and wears.</summary>
public interface IHatsController
{
    /// <summary>The owned hats are the keys; the values mean nothing.</summary>
    IReadOnlyReactiveDictionary<HatId, bool> Hats { get; }

    ReadOnlyReactiveProperty<bool> HasNewHats { get; }

    ReadOnlyReactiveProperty<Option<HatId>> CurrentHat { get; }

    Task<Option<IHatConfig>> GetHatConfig(HatId hatId, CancellationToken ct);

    Task<IEnumerable<IHatConfig>> GetAllHatConfigs(CancellationToken ct);

    void AddHat(HatId hatId, bool isNewHat);

    /// <summary>Puts a hat on; an absent one takes it off.</summary>
    void SetHatUsed(Option<HatId> hatToEquip);

    void ClearNewHats();

    /// <summary>Puts the worn hat under a descendant, found by name.</summary>
    Task AttachCurrentHatToObject(Transform hatParentRoot, string hatParentObjectName, CancellationToken ct);

    Task AttachCurrentHatToObject(Transform hatParent, CancellationToken ct);
}
