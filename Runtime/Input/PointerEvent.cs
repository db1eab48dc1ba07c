namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What a finger does to a canvas element. One object per finger, used again: read it, don't keep it.</summary>
public sealed class PointerEvent(int pointerId)
{
    public int PointerId { get; } = pointerId;

    /// <summary>In pixels of the game view, origin at the bottom left.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Where the finger went down.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>Counts the finger's presses, so that one can be told from the next.</summary>
    public int PressNumber { get; internal set; }

    /// <summary>Turns of the wheel.</summary>
    public float Scroll { get; set; }

    /// <summary>What lies below the finger now.</summary>
    public SceneObject? Hovered { get; internal set; }

    /// <summary>What received the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>What receives the drag, from the press on.</summary>
    public SceneObject? Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Switched off while a drag is prepared, it begins with the first movement.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    internal SceneObject? ClickTarget { get; set; }

    /// <summary>Who has been told that the pointer came over it.</summary>
    internal SceneObject? EnterTarget { get; set; }

    /// <summary>Who is to be told when the pointer leaves.</summary>
    internal SceneObject? ExitTarget { get; set; }

    /// <summary>
    /// Lets an object take a resting finger that nothing else has, because something covered the object when it was put down. The
    /// object will hear the release, and until then how the finger moves.
    /// </summary>
    /// <returns>False for a finger that is up, just going down, held by another object, or was put down elsewhere.</returns>
    public bool TryTake(SceneObject late)
    {
        ref readonly var finger = ref Input.Fingers[PointerId];
        if (!finger.IsHeld || finger.IsPressed || Pressed != null || !Input.Reaches(late, PressPosition)) return false;
        Pressed = Dragged = late;
        UsesDragThreshold = false;
        return true;
    }
}
