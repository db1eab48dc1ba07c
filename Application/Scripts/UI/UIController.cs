/*
 * Runs each screen from loading to release. ShowUI reserves a depth in _loadHandles, instantiates
 * the template under the camera object, enters the screen in one of two stacks and awaits its
 * root's Run; the finally blocks undo this however it ends. Initialize must come first, since
 * ShowUI throws without a camera. Tick passes Enter and Escape to the open screens from front to
 * back, the same order that decides which of them are covered.
 */
namespace Quandrel.Application.UI;

using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using R3;

/// <summary>
/// Loads the template of each screen, gives it its place among the others, runs it and lets it go. The order of the open screens
/// decides who is offered the back key and who counts as covered.
/// </summary>
public sealed class UIController(
    IUIBlockerController uiBlockerController,
    IHapticsController hapticsController,
    ITargetFrameRateController targetFrameRateController,
    ISoundsController soundsController) : IUIController, IInitializable, ITickable, IDisposable
{
    private const string KEY_CAMERA = "UI/UICamera";

    /// <summary>
    /// Compared by reference, so two equal handles are still two screens. Instance is null until
    /// the template is loaded, and stays null if that fails.
    /// </summary>
    private readonly Dictionary<IUIHandle, (AssetInstance? Instance, int ZIndex)> _loadHandles = new(ReferenceEqualityComparer.Instance);

    /// <summary>The screens laid over everything; the names of the two stacks are the wrong way round, and have always been.</summary>
    private readonly List<OpenScreen> _cameraStack = [];
    private readonly List<OpenScreen> _overlayStack = [];
    private readonly ReactiveProperty<bool> _isGameCovered = new(false);
    private AssetInstance? _cameraAssetHandle;

    public ReadOnlyReactiveProperty<bool> IsGameCovered => _isGameCovered;

    public void Initialize() => _cameraAssetHandle = Assets.Instantiate(KEY_CAMERA);

    public async Task ShowUI<TUIHandle>(TUIHandle handle, CancellationToken ct) where TUIHandle : class, IUIHandle
    {
        if (_loadHandles.ContainsKey(handle))
            throw new InvalidOperationException($"The screen \"{handle.AddressableKey}\" is shown already by this handle.");
        if (_cameraAssetHandle is null) throw new InvalidOperationException("There is no camera for screens.");
        // Held until after ReleaseUI, so it spans loading and closing; Run adds its own blocks on
        // top.
        using var block = handle.IsBlockingLowerUI ? uiBlockerController.AddUIBlock(UIBlockType.Blocked) : null;
        handle.SetState(UIState.Load);
        int zIndex = 0;
        // One above the highest in use, without filling gaps: with 0 and 2 taken the next is 3,
        // with none it is 0.
        foreach (var (_, taken) in _loadHandles.Values) zIndex = Math.Max(zIndex, taken + 1);
        // Entered before the first await, so a second call with this handle throws and a call with
        // another gets a higher index.
        _loadHandles.Add(handle, (null, zIndex));
        try
        {
            // This and the returns below still pass ReleaseUI, whose Done state frees those who
            // wait for the screen.
            if (Load(handle, zIndex) is not { } screen) return;
            await Wait.NextFrame(ct);
            if (screen.Get<IUIRoot<TUIHandle>>() is not { } root)
            {
                Log.Error($"Unable to get ui root component from game object with key: {handle.AddressableKey}");
                return;
            }

            if (_cameraAssetHandle.Object.Get<UICameraBehaviour>() is not { } uiCamera)
            {
                Log.Error($"Unable to get camera component from game object with key: {KEY_CAMERA}");
                return;
            }

            // A screen without a canvas on its root object counts as band Screen.
            var open = new OpenScreen(handle, root, screen, screen.Get<Canvas>()?.Band ?? CanvasBand.Screen);
            (root.IsScreenSpaceOverlay ? _cameraStack : _overlayStack).Add(open);
            UpdateBlockingWorldInteraction();
            try
            {
                await root.Run(handle, uiCamera, zIndex, uiBlockerController, hapticsController, targetFrameRateController, soundsController, ct);
            }
            finally
            {
                // Only one of the lists holds the screen; removing it from the other does nothing.
                _cameraStack.Remove(open);
                _overlayStack.Remove(open);
                UpdateBlockingWorldInteraction();
            }
        }
        finally { ReleaseUI(handle); }
    }

    public void Tick()
    {
        // Lift comes before the press, so that a release and a new press in the same frame leave
        // the finger down.
        if (Input.IsReleased(Key.Enter)) EnterKey.Lift();
        if (Input.IsPressed(Key.Enter)) PressMainButton();
        if (Input.IsPressed(Key.Escape)) GoBack();
    }

    private void PressMainButton()
    {
        // Stops at the screen that took the press or at the first that blocks those below, so
        // Enter cannot reach past it.
        foreach (var open in FromTheFront())
            if (EnterKey.TryPress(open.Screen) || open.Handle.IsBlockingLowerUI) return;
    }

    private void GoBack()
    {
        // Here a blocking screen does not end the walk by itself; only a root that returns true
        // does.
        foreach (var open in FromTheFront())
            if (open.Root.HandleAndroidBackButton()) return;
    }

    public void Dispose()
    {
        foreach (var (instance, _) in _loadHandles.Values) instance?.Dispose();
        _loadHandles.Clear();
        _cameraAssetHandle?.Dispose();
        _cameraAssetHandle = null;
        _cameraStack.Clear();
        _overlayStack.Clear();
        // The stacks are empty by now, so this only sets IsGameCovered to false.
        UpdateBlockingWorldInteraction();
    }

    /// <summary>None, and one line in the log, when the template is missing or breaks.</summary>
    private SceneObject? Load(IUIHandle handle, int zIndex)
    {
        try
        {
            // ShowUI has checked the camera, and no await lies between that check and this line.
            var instance = Assets.Instantiate(handle.AddressableKey, _cameraAssetHandle!.Object);
            _loadHandles[handle] = (instance, zIndex);
            return instance.Object;
        }
        catch (Exception error)
        {
            Log.Error(error, $"Addressable loading for asset with key {handle.AddressableKey} failed!");
            return null;
        }
    }

    private void ReleaseUI(IUIHandle handle)
    {
        // After Dispose the entry is gone, so nothing is disposed twice, but the handle still
        // becomes Done.
        if (_loadHandles.Remove(handle, out var loaded)) loaded.Instance?.Dispose();
        handle.SetState(UIState.Done);
    }

    private void UpdateBlockingWorldInteraction()
    {
        bool isBlocked = false;
        foreach (var open in FromTheFront())
        {
            // Told before its own flag is added, so no screen covers itself. From the front,
            // plain, blocking, plain gives false, false, true, and the game is covered.
            open.Root.SetBlockedByHigherUI(isBlocked);
            isBlocked |= open.Handle.IsBlockingLowerUI;
        }

        _isGameCovered.Value = isBlocked;
    }

    /// <summary>Higher bands first; within one the latest screen first, and those over everything last.</summary>
    private List<OpenScreen> FromTheFront()
    {
        // A fresh list, so callers can go on walking it when a screen opens or closes meanwhile.
        var order = new List<OpenScreen>();
        for (var band = CanvasBand.Cover; band >= CanvasBand.Input; band--)
        {
            for (int i = _overlayStack.Count - 1; i >= 0; i--)
                if (_overlayStack[i].Band == band) order.Add(_overlayStack[i]);
            for (int i = _cameraStack.Count - 1; i >= 0; i--)
                if (_cameraStack[i].Band == band) order.Add(_cameraStack[i]);
        }

        return order;
    }

    private sealed record OpenScreen(IUIHandle Handle, IUIRoot Root, SceneObject Screen, CanvasBand Band);
}
