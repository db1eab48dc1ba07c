/*
 * Watches the gesture on every tick and loads or unloads the console's scene when it begins. Page
 * controllers register here at any time, and Open hands their list and the preferred page to the
 * CheatsUI found in the loaded scene.
 */
namespace Quandrel.Application.Cheats;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Opens and closes the console over whatever runs: with Q, or with a touch into the lower left corner.</summary>
public sealed class CheatsController : ICheatsController, ITickable
{
    public const string SCENE = "Cheats";
    private const float CORNER_SHARE = 1 / 30f;

    private bool _hasToggledCheatsOn;
    private readonly List<ICheatsPageController> _cheatsPageControllers = [];
    private Option<Task> _currentOperation;
    private bool _isTouching;
    private Option<Type> _preferredCheatsPageUI;
    private Scene? _scene;

    /// <summary>Whether the gesture that opens and closes the console is held.</summary>
    private static bool IsGestureActive
    {
        get
        {
            if (Input.IsHeld(Key.Q)) return true;
            // The first held finger alone decides. The corner is a quarter circle whose radius is
            // a thirtieth of the view's diagonal: a view of 1920 by 1080 gives (64, 36), a radius
            // of about 73.
            foreach (var finger in Input.Fingers)
                if (finger.IsHeld) return finger.Position.LengthSquared() < (GameView.Size * CORNER_SHARE).LengthSquared();
            return false;
        }
    }

    public void RegisterCheatsPageController(ICheatsPageController cheatsPageController) => _cheatsPageControllers.Add(cheatsPageController);

    public void UnRegisterCheatsPageController(ICheatsPageController cheatsPageController) => _cheatsPageControllers.Remove(cheatsPageController);

    public void SetPreferredCheatsPageUI(Type type) => _preferredCheatsPageUI = type.ToOption();

    public void Tick()
    {
        bool isTouching = IsGestureActive;
        // Reacts only to the start of the gesture, so holding it toggles once.
        if (isTouching && !_isTouching) ToggleCheatsUI();
        _isTouching = isTouching;
    }

    private void ToggleCheatsUI()
    {
        // While the scene is still loading or unloading, a new gesture is dropped rather than
        // queued.
        if (_currentOperation.Exists(static operation => !operation.IsCompleted)) return;
        _hasToggledCheatsOn = !_hasToggledCheatsOn;
        var operation = _hasToggledCheatsOn ? Open() : Scenes.Unload(_scene!);
        operation.Forget();
        _currentOperation = operation.ToOption();
    }

    private async Task Open()
    {
        _scene = await Scenes.Load(SCENE);
        // CheatsUI copies the list, so a controller that registers later shows up at the next
        // opening.
        Scenes.Find<CheatsUI>()!.Setup(_cheatsPageControllers, _preferredCheatsPageUI);
    }
}
