/*
 * Passes commands and finger input on to the engine at the root of the present scene, and passes
 * that engine's events back as currency, haptics and sounds. Setup and SetupEngine come first:
 * without a currency, grants are dropped, and without an engine, commands do nothing and waits are
 * complete at once. SpawnFirstCharacter, ShowInputUI and WaitUntilFirstUserInput then lead up to
 * StartRunning. The input UI has a token source of its own, linked to the controller's token, so
 * it can be closed alone.
 */
namespace Quandrel.FuseSprint.Character;

using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>Hands fingers, coins, sounds and cameras to the row of the present scene.</summary>
public sealed class CharacterController(
    ISceneEnginesController _sceneEnginesController,
    IUIController _uiController,
    ICameraController _cameraController,
    ISaveStateController _saveStateController,
    IHatsController _hatsController,
    IHapticsController _hapticsController,
    ISoundsController _soundsController,
    CancellationToken _cancellationToken) : ICharacterController, CharacterInputUIHandle.ICallbacks, IDisposable
{
    private Option<ICharacterEngine> _characterEngine;
    private Option<CancellationTokenSource> _inputUICancellationTokenSource;
    private Option<ReactiveProperty<int>> _gameCurrency;
    private bool _hasReceivedFirstInput;

    public void Setup(ReactiveProperty<int> gameCurrency) => _gameCurrency = gameCurrency.ToOption();

    public void SetupEngine()
    {
        // Call this once for each engine: subscribing twice to the same one would count each grant
        // of coins twice.
        _characterEngine = _sceneEnginesController.GetEngineAtSceneRoot<ICharacterEngine>();
        foreach (var engine in _characterEngine)
        {
            engine.GrantGameResource += OnGrantGameResource;
            engine.PlayHapticsEvent += PlayHaptics;
            engine.PlaySoundEvent += PlaySound;
        }
    }

    public void ShowInputUI()
    {
        // Cleared here and nowhere else, so WaitUntilFirstUserInput must follow this call, or an
        // old touch would end it at once.
        _hasReceivedFirstInput = false;
        // An input UI that is still open is cancelled first, otherwise its source would be
        // overwritten and could no longer be cancelled from here.
        CloseInputUI();
        var end = CancellationTokenSource.CreateLinkedTokenSource(_cancellationToken);
        _inputUICancellationTokenSource = new(end);
        _uiController.ShowUI(new CharacterInputUIHandle(this), end.Token).Forget();
    }

    public void CloseInputUI()
    {
        // The field is emptied before Cancel, so a callback that closes the UI again finds nothing
        // and the source is not disposed twice.
        var ended = _inputUICancellationTokenSource;
        _inputUICancellationTokenSource = default;
        foreach (var end in ended)
        {
            end.Cancel();
            end.Dispose();
        }
    }

    public void Dispose() => CloseInputUI();

    public async Task SpawnFirstCharacter(CancellationToken ct)
    {
        foreach (var engine in _characterEngine)
        {
            // The hat is awaited before the runner is made, so he appears with it on.
            foreach (var hat in await _saveStateController.GetPlayerHatConfig(_hatsController, ct)) await engine.LoadHatAsset(hat, ct);
            engine.InstantiateFirstCharacter();
        }
    }

    public async Task WaitUntilFirstUserInput(CancellationToken ct)
    {
        // A hat may still be put on while the player hesitates; this ends with the wait, also when
        // the wait is cancelled.
        using var hats = _hatsController.PutOnFirstHat((hat, end) => Ask(engine => engine.LoadHatAsset(hat, end)), ct);
        await Wait.Until(() => _hasReceivedFirstInput, ct);
    }

    /// <summary>The first touch starts the run, whether it moves or not.</summary>
    public void OnHorizontalValueChanged(float normalizedDelta)
    {
        _hasReceivedFirstInput = true;
        // In the last sprint the finger no longer steers, as the engine itself brings the runner
        // to the middle.
        foreach (var engine in _characterEngine)
            if (!engine.IsFinalRun) engine.Move(normalizedDelta);
    }

    public void StartRunning() => Tell(engine => engine.StartMovingForward(_saveStateController.GetFuseSprintSaveState()));

    public void ActivateFollowingCamera() => Tell(engine => engine.ActivateFollowingCamera(_cameraController));

    public void ActivateFinalRunCamera() => Tell(engine => engine.ActivateFinalRunCamera(_cameraController));

    public void ActivateEndCamera() => Tell(engine => engine.ActivateEndCamera(_cameraController));

    public void StopRunning() => Tell(static engine => engine.StopRunning());

    public void RevertFinalRunCharacterToNormal() => Tell(static engine => engine.RevertFinalRunCharacterToNormal());

    public void PlayUpgradeEffect() => Tell(static engine => engine.PlayUpgradeEffect());

    public void ScaleFinalRunCharacterToZero() => Tell(static engine => engine.ScaleFinalRunCharacterToZero());

    public void PlaySendHomeSound() => Tell(static engine => engine.PlaySendHomeSound());

    public Task WaitUntilReachedFinishLine(CancellationToken ct) => Ask(engine => engine.WaitUntilReachedFinishLine(ct));

    public Task WaitUntilReachedLevelEnd(CancellationToken ct) => Ask(engine => engine.WaitUntilReachedLevelEnd(ct));

    public Task WaitUntilCrashed(CancellationToken ct) => Ask(engine => engine.WaitUntilCrashed(ct));

    public Task PlayFinalRewardCoinEffect(int amount, CancellationToken ct) => Ask(engine => engine.PlayFinalRewardCoinEffect(amount, ct));

    private void Tell(Action<ICharacterEngine> what) => _characterEngine.Match(what);

    /// <summary>
    /// Without an engine there is nothing to wait for, so callers go on instead of hanging.
    /// </summary>
    private Task Ask(Func<ICharacterEngine, Task> what) => _characterEngine.Match(what, static () => Task.CompletedTask);

    private void OnGrantGameResource(int amount)
    {
        // Adds as long, so that the sum cannot wrap round to a negative number: 2,147,483,600 and
        // 100 give 2,147,483,647.
        foreach (var coins in _gameCurrency) coins.Value = (int)Math.Min((long)coins.Value + amount, int.MaxValue);
    }

    private void PlayHaptics(int kind)
    {
        // The engine sends 1 for joins, merges, gates and midlevel enemies, and 2 for walls in the
        // last sprint; an unknown kind is ignored.
        if (kind == 1) _hapticsController.LightFeedback();
        else if (kind == 2) _hapticsController.MediumFeedback();
        else if (kind == 3) _hapticsController.HeavyFeedback();
    }

    private void PlaySound(SoundClip clip) => _soundsController.Play(clip, 1, 1, ISoundsController.Source.FX1);
}
