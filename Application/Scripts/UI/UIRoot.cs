namespace Quandrel.Application.UI;

using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using R3;

/// <summary>
/// Base of all screens. A screen prepares itself in <see cref="Init"/>, comes in, stays as long as <see cref="Idle"/> runs, and goes.
/// While it moves, input rests; while it idles, a block of its own lifts every older one.
/// </summary>
public abstract class UIRoot<TUIHandle> : Component, IUIRoot<TUIHandle> where TUIHandle : class, IUIHandle
{
    private const int Z_SPACING = 10;

    public Canvas? _canvas;
    private readonly ReactiveProperty<bool> _isBlockedByHigherUI = new(false);

    protected TUIHandle UIHandle { get; private set; } = null!;
    protected ISoundsController SoundsController { get; private set; } = null!;
    protected ReadOnlyReactiveProperty<bool> IsBlockedByHigherUI => _isBlockedByHigherUI;

    private Canvas Canvas => _canvas != null ? _canvas : _canvas = Object.Require<Canvas>();

    public async Task Run(
        TUIHandle handle,
        UICameraBehaviour uiCamera,
        int zIndex,
        IUIBlockerController uiBlockerController,
        IHapticsController hapticsController,
        ITargetFrameRateController targetFrameRateController,
        ISoundsController soundsController,
        CancellationToken ct)
    {
        using var block = handle.IsBlockingLowerUI ? uiBlockerController.AddUIBlock(UIBlockType.Blocked) : null;
        Canvas.CatchesTouches &= !handle.IsBlockingLowerUI;     // the blocker does not cover the highest screens
        UIHandle = handle;
        SoundsController = soundsController;
        Canvas.WorldCamera = uiCamera;
        Canvas.PlaneDistance = uiCamera.FarClipPlane - (zIndex * Z_SPACING + Z_SPACING);
        Canvas.SortOrder = zIndex + 1;
        Init();
        foreach (var generator in Object.GetAllInChildren<IHapticsGenerator>(includeInactive: true)) generator.Setup(hapticsController);
        FindAndSetupSoundGenerators(this);

        await Wait.NextFrame(ct);
        Canvas.Enabled = true;
        handle.SetState(UIState.Show);
        using (targetFrameRateController.AddTarget(FrameRate.High)) await Show(ct);

        using (handle.IsBlockingLowerUI ? uiBlockerController.AddUIBlock(UIBlockType.None) : null)
        {
            handle.SetState(UIState.Idle);
            Canvas.CatchesTouches |= handle.IsBlockingLowerUI;
            await Idle(ct);
        }

        Canvas.CatchesTouches &= !handle.IsBlockingLowerUI;
        handle.SetState(UIState.Hide);
        using (targetFrameRateController.AddTarget(FrameRate.High)) await Hide(ct);
    }

    /// <summary>Only an idle screen is asked; one that comes or goes swallows the key.</summary>
    bool IUIRoot.HandleAndroidBackButton() => UIHandle is null || UIHandle.State != UIState.Idle || HandleAndroidBackButton();

    bool IUIRoot.IsScreenSpaceOverlay => Canvas.IsOverlay;

    void IUIRoot.SetBlockedByHigherUI(bool isBlocked) => _isBlockedByHigherUI.Value = isBlocked;

    protected abstract void Init();

    protected virtual Task Show(CancellationToken ct)
    {
        var parts = new List<IShowableUIComponent>();
        Object.GetAll(parts);
        return parts.Count == 0 ? Task.CompletedTask : Wait.All(parts.ConvertAll(part => part.Show(ct)));
    }

    /// <summary>Runs until the screen decides to close.</summary>
    protected abstract Task Idle(CancellationToken ct);

    protected virtual Task Hide(CancellationToken ct)
    {
        var parts = new List<IHideableUIComponent>();
        Object.GetAll(parts);
        return parts.Count == 0 ? Task.CompletedTask : Wait.All(parts.ConvertAll(part => part.Hide(ct)));
    }

    /// <summary>True when the screen has used the key.</summary>
    protected abstract bool HandleAndroidBackButton();

    /// <summary>Hands the sounds to everything below a component; call it again for what is made later.</summary>
    protected void FindAndSetupSoundGenerators(Component rootBehaviour)
    {
        foreach (var generator in rootBehaviour.Object.GetAllInChildren<ISoundGenerator>(includeInactive: true)) generator.Setup(SoundsController);
    }

    /// <summary>Nothing is drawn before the screen runs.</summary>
    protected override void OnCreated() => Canvas.Enabled = false;
}
