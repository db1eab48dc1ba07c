namespace Quandrel.Utils;

using Quandrel.Runtime;

/// <summary>A hand that follows the pointer and taps with it.</summary>
public sealed class CursorVisualisation : Component
{
    public required ClipPlayer _cursorAnimation;

    protected override void OnUpdate()
    {
        var pointer = Input.Pointer;
        Transform.Position = new(pointer.Position, 0);
        if (pointer.IsPressed) _cursorAnimation.Play("Cursor Hand Down");
        if (pointer.IsReleased) _cursorAnimation.Play("Cursor Hand Up");
    }
}
