/*
 * Each frame OnUpdate takes in what was typed, then writes the text, the placeholder or the text
 * with a blinking caret into Label. Which field has the keyboard is kept only in the input
 * system's TypingInto, so giving it to one field takes it from another. Typed letters, Backspace
 * and outside callers all go through Text, which raises Changed.
 */
namespace Quandrel.Runtime;

/// <summary>A line of text that the player types. While it has the keyboard, the game's own keys rest.</summary>
public sealed class TextField : Control, IPointerClickHandler
{
    private const double BlinkSeconds = 1;

    private string text = "";

    /// <summary>Raised after each letter.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised with Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>Shows the text.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown while there is no text.</summary>
    public string Placeholder { get; set; } = "";

    public int MostLetters { get; set; } = 64;

    public string Text
    {
        get => text;
        set
        {
            // What exceeds MostLetters is cut from the end, so a letter typed into a full field
            // leaves the text equal and raises nothing.
            value = value.Length > MostLetters ? value[..MostLetters] : value;
            if (text == value) return;
            text = value;
            Changed?.Invoke(text);
        }
    }

    public bool HasKeyboard
    {
        get => Keyboard.TypingInto == this;
        set
        {
            // Letting go works only for the holder, so disabling one field can't take the keyboard
            // from another.
            if (value) Keyboard.TypingInto = this;
            else if (HasKeyboard) Keyboard.TypingInto = null;
        }
    }

    private static InputSystem Keyboard => World.Current.Get<InputSystem>();

    public void OnPointerClick(PointerEvent e) => HasKeyboard = CanInteract;

    protected override void OnUpdate()
    {
        if (HasKeyboard) Type();
        // The caret shows in the first half of each period: at 3.2 s the rest is 0.2, so it is on;
        // at 3.7 s it is off.
        bool caret = HasKeyboard && World.Current.Clock.RealTime % BlinkSeconds < BlinkSeconds / 2;
        string shown = text.Length == 0 && !HasKeyboard ? Placeholder : caret ? text + "|" : text;
        if (Label.Text != shown) Label.Text = shown;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HasKeyboard = false;
    }

    private void Type()
    {
        var keyboard = Keyboard;
        foreach (char letter in keyboard.Typed)
            if (!char.IsControl(letter)) Text += letter;
        if (keyboard.IsPressed(Key.Backspace) && text.Length > 0) Text = text[..^1];
        bool pressedElsewhere = Input.Pointer.IsPressed && !Rect.Contains(Input.Pointer.Position);
        // Submitted comes before the keyboard is let go, so its handlers still see HasKeyboard as
        // true.
        if (keyboard.IsPressed(Key.Enter)) Submitted?.Invoke(text);
        if (keyboard.IsPressed(Key.Enter) || keyboard.IsPressed(Key.Escape) || pressedElsewhere) HasKeyboard = false;
    }
}
