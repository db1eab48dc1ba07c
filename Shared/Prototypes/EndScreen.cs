namespace Quandrel.Prototype;

using System.Numerics;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;

/// <summary>
/// What is shown over a scene when its level is won or lost. It waits switched off, and can be shown as often as there is an end. The scene's own
/// displays make room for it. One key is enough: after it the others do nothing.
/// </summary>
public sealed class EndScreen : Component
{
    /// <summary>
    /// Whoever was still playing when it came must not skip it: its keys appear so long after his finger has left the picture, and answer at
    /// once. Who goes on tapping has them after a while as soon as he pauses for a breath.
    /// </summary>
    private const float SECONDS_OF_PATIENCE = 3.2f, BREATH = .45f;

    /// <summary>Of the view's width. Whose finger goes so far still steers somebody, and presses nothing.</summary>
    private const float FARTHEST = .08f;

    public required Label _titleText;
    public required Label _messageText;
    public required CanvasGroup _keys;
    public required SoundSource _source;
    public required SoundClip _sound;

    private readonly List<Canvas> _hidden = [];
    private float _shownAt, _touchedAt;
    private Vector2 _pressedAt;

    /// <summary>It is shown to winners only, and tells the host so.</summary>
    public bool IsVictory { get; init; }

    /// <summary>In seconds. Longer than between two taps, in a game that is played by tapping now and then.</summary>
    public float Calm { get; set; } = 1.1f;

    /// <summary>From the lower edge, in canvas units: so much its keys take as soon as they come.</summary>
    public float KeysHigh { get; set; }

    /// <summary>The one that Enter presses.</summary>
    public Button? MainButton { get; set; }

    /// <summary>The one that Escape presses.</summary>
    public Button? LeaveButton { get; set; }

    /// <param name="message">A line below the title: what was reached, or what was missing.</param>
    public void Show(string message = "")
    {
        _messageText.Text = message;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>Makes an action the answer of a key.</summary>
    public Action Answer(Action action) => () =>
    {
        if (!_keys.Interactable || IsSteering) return;
        _keys.Interactable = false;
        action();
    };

    protected override void OnEnabled()
    {
        _keys.Object.SetActive(false);
        (_keys.Interactable, _shownAt, _touchedAt) = (true, Clock.RealTime, Clock.RealTime);
        _source.Play(_sound);
        if (IsVictory) PrototypeMainBehaviour.Instance.Win();
        foreach (var root in Object.Scene?.Roots ?? [])
            foreach (var canvas in root.GetAllInChildren<Canvas>())
                if (canvas.Enabled && canvas.Band < CanvasBand.Screen) _hidden.Add(canvas);
        if (LeaveButton != null && Scenes.Find<TopMenuUiRoot>() is { } menu) _hidden.Add(menu.Object.Require<Canvas>());     // one way out is enough
        foreach (var canvas in _hidden) canvas.Enabled = false;
    }

    protected override void OnDisabled()
    {
        foreach (var canvas in _hidden)
            if (canvas != null) canvas.Enabled = true;
        _hidden.Clear();
    }

    protected override void OnUpdate()
    {
        if (Input.Pointer.IsPressed) _pressedAt = Input.Pointer.Position;
        if (Input.Pointer.IsHeld) _touchedAt = Clock.RealTime;
        if (Clock.RealTime - _touchedAt >= (Clock.RealTime - _shownAt > SECONDS_OF_PATIENCE ? BREATH : Calm)) _keys.Object.SetActive(true);
        if (Input.IsPressed(Key.Enter)) Press(MainButton);
        if (Input.IsPressed(Key.Escape)) Press(LeaveButton);
    }

    private bool IsSteering => Input.Pointer.IsReleased && Vector2.Distance(Input.Pointer.Position, _pressedAt) > GameView.Width * FARTHEST;

    private static void Press(Button? button)
    {
        if (button != null && Input.Reaches(button.Object, ((RectTransform)button.Transform).ScreenRect.Centre)) button.Click();
    }
}
