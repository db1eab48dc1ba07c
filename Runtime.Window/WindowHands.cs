namespace Quandrel.Runtime.Window;

using System.Numerics;
using Raylib_cs;

/// <summary>Passes on what mouse and keyboard do. Asked once for each time that the library has polled.</summary>
internal sealed class WindowHands
{
    private static readonly Key[] Keys = [.. Enum.GetValues<Key>().Where(key => key != Key.None)];

    private readonly ClickWatch clicks = new();
    private bool wishesToFillScreen;

    /// <summary>F11 and Alt+Enter belong to the window, not to the game.</summary>
    public bool TakeWishToFillScreen()
    {
        bool wish = wishesToFillScreen;
        wishesToFillScreen = false;
        return wish;
    }

    /// <summary>From now on, no click is too short.</summary>
    public void WatchClicks()
    {
        if (SystemMouse.Open() is { } look) clicks.Start(look);
    }

    /// <param name="asked">When the library was asked.</param>
    public void Pass(Hands hands, in ViewArea area, long asked)
    {
        var pixels = new Vector2(
            Raylib.GetRenderWidth() / (float)Raylib.GetScreenWidth(), Raylib.GetRenderHeight() / (float)Raylib.GetScreenHeight());
        var mouse = Raylib.GetMousePosition() * pixels;
        var position = new Vector2(mouse.X - area.X, Raylib.GetRenderHeight() - mouse.Y - area.Y);
        bool isInside = mouse.X >= 0 && mouse.X < Raylib.GetRenderWidth() && position.Y >= 0 && position.Y < area.Height;

        bool isPressed = Raylib.IsMouseButtonPressed(MouseButton.Left);
        if (clicks.HasMissed(isPressed, asked, out var since) && isInside && Raylib.IsCursorOnScreen() && Raylib.IsWindowFocused())
        {
            hands.Press(Before(since));
            hands.Release();
        }

        // Where the button went down, not where a quick hand has got to meanwhile: that way is part of the drag.
        if (isInside && isPressed) hands.Press(Before(clicks.Drawn));
        hands.Move(position);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) hands.Release();
        hands.Secondary = Raylib.IsMouseButtonDown(MouseButton.Right);
        hands.Wheel += Raylib.GetMouseWheelMove();

        for (int key = Raylib.GetKeyPressed(); key > 0; key = Raylib.GetKeyPressed())      // keeps those that are up again already
        {
            if (IsForWindow((Key)key)) wishesToFillScreen = true;
            else if (Enum.IsDefined((Key)key)) hands.Hold((Key)key);
        }

        foreach (var key in Keys)
            if (Raylib.IsKeyUp((KeyboardKey)key)) hands.Lift(key);

        for (int letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
            if (letter <= char.MaxValue) hands.Type((char)letter);

        Vector2 Before(Vector2 way) => position - new Vector2(way.X, -way.Y);
    }

    private static bool IsForWindow(Key key) =>
        key == Key.F11 || key == Key.Enter && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt));
}
