namespace Quandrel.Prototype;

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
    /// once. Nobody waits longer than the most.
    /// </summary>
    private const float SECONDS_OF_CALM = 1.1f, MOST_SECONDS = 2.4f;

    public required Label _titleText;
    public required Label _messageText;
    public required CanvasGroup _keys;
    public required SoundSource _source;
    public required SoundClip _sound;

    private readonly List<Canvas> _hidden = [];
    private float _wakesAt, _wakesAtLatest;

    /// <summary>It is shown to winners only, and tells the host so.</summary>
    public bool IsVictory { get; init; }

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
        if (!_keys.Interactable) return;
        _keys.Interactable = false;
        action();
    };

    protected override void OnEnabled()
    {
        _keys.Object.SetActive(false);
        (_keys.Interactable, _wakesAt, _wakesAtLatest) = (true, Clock.RealTime + SECONDS_OF_CALM, Clock.RealTime + MOST_SECONDS);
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
        if (Input.Pointer.IsHeld && !_keys.Object.ActiveSelf) _wakesAt = MathF.Min(Clock.RealTime + SECONDS_OF_CALM, _wakesAtLatest);
        if (Clock.RealTime >= _wakesAt) _keys.Object.SetActive(true);
        if (Input.IsPressed(Key.Enter)) Press(MainButton);
        if (Input.IsPressed(Key.Escape)) Press(LeaveButton);
    }

    private static void Press(Button? button)
    {
        if (button != null && Input.Reaches(button.Object, ((RectTransform)button.Transform).ScreenRect.Centre)) button.Click();
    }
}
