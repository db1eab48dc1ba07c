/*
 * Holds one skin and at most one hat, and passes touches of seats on to the engine, which
 * SetupCharacterEngine must have named before. The hat hangs in the skin's prop slot, so a change
 * of skin begins by ending the hat. Each hat lives inside one run of HatLifeTimeAsync, which loads
 * it, shows it and waits; ClearHat removes it by cancelling that run's token.
 */
namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What is seen of a character: its skin, the hat on it, and how both move. Also tells the engine which seats it touches.</summary>
public sealed partial class PlayerCharacterVisuals : Component, ITriggerEnter, ITriggerExit
{
    private const string PropSlot = "Prop Slot";

    public required Transform _characterContainer;

    /// <summary>Shown when the character enters a game; only the player's own needs them.</summary>
    public SceneObject? _gameEntryEffect;
    public SceneObject? _particleAttractor;

    private Option<(SceneObject Skin, Animator Animator)> _instantiatedCharacter;
    private Option<CancellationTokenSource> _currentHatLifeTime;
    private Option<PlayerCharacterEngine> _playerCharacterEngine;

    public void SetupCharacterEngine(PlayerCharacterEngine playerCharacterEngine) => _playerCharacterEngine = playerCharacterEngine.ToOption();

    /// <summary>Puts on another skin, without a hat. It goes on doing what the one before did.</summary>
    public void InstantiateSkin(Template skinTemplate)
    {
        ClearHat();
        var before = _instantiatedCharacter;
        var skin = skinTemplate.Create(_characterContainer.Object);
        var animator = skin.GetInChildren<Animator>(includeInactive: true) ??
            throw new InvalidOperationException($"The skin \"{skin.Name}\" has no animator.");
        _instantiatedCharacter = new((skin, animator));
        // The states are read from the old animator, so it has to live until they are copied. The
        // first skin has none before it and starts with its own.
        foreach (var (oldSkin, oldAnimator) in before)
        {
            foreach (string state in States) animator.Set(state, oldAnimator.IsOn(state));
            oldSkin.DestroyNow();       // or both would be seen in this frame
        }
    }

    public void InstantiateHat(AssetReference<Template> hatTemplate)
    {
        ClearHat();
        var lifeTime = new CancellationTokenSource();
        _currentHatLifeTime = new(lifeTime);
        HatLifeTimeAsync(hatTemplate, lifeTime.Token).Forget();
    }

    public void ClearHat()
    {
        // The field is emptied before Cancel, which may run waiting code at once; that code then
        // finds no hat to clear, and no source is disposed twice.
        var ending = _currentHatLifeTime;
        _currentHatLifeTime = default;
        foreach (var lifeTime in ending)
        {
            lifeTime.Cancel();
            lifeTime.Dispose();
        }
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<CharacterInterActionPoint>() is not { } point) return;
        foreach (var engine in _playerCharacterEngine) engine.AddInterActionPoint(point);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Get<CharacterInterActionPoint>() is not { } point) return;
        foreach (var engine in _playerCharacterEngine) engine.RemoveInterActionPoint(point);
    }

    protected override void OnDestroyed() => ClearHat();

    private async Task HatLifeTimeAsync(AssetReference<Template> hatTemplate, CancellationToken ct)
    {
        // The asset stays loaded for as long as the hat hangs, since it is let go only when this
        // method ends.
        using var asset = await hatTemplate.LoadAssetAsTask(ct);
        // Without a skin or a slot in it there is no place for a hat, so none is made and the
        // asset is let go at once.
        var slot = _instantiatedCharacter.FlatMap(static character => character.Skin.FindRecursive(PropSlot));
        foreach (var (place, template) in (slot, asset.Asset).Join())
        {
            var hat = template.Create(place.Object);
            // Waits out the life of the hat; whether the wait returns or throws, the hat is
            // destroyed.
            try { await Wait.Cancelled(ct); }
            finally { hat.Destroy(); }
        }
    }
}
