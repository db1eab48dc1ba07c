namespace Quandrel.Runtime;

/// <summary>Gets the press of a finger on its object, or on something below it that handles none itself.</summary>
public interface IPointerDownHandler
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>Told when the finger that pressed it lets go, wherever that is, or when another object takes over the drag.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Told when a finger was pressed and lifted over it.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>Told when the pointer comes over it.</summary>
public interface IPointerEnterHandler
{
    void OnPointerEnter(PointerEvent e);
}

/// <summary>Told when the pointer leaves it.</summary>
public interface IPointerExitHandler
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>Told right after a press that may become a drag: the place to switch the threshold off.</summary>
public interface IDragPrepareHandler
{
    void OnDragPrepare(PointerEvent e);
}

/// <summary>Told when a drag begins; the first <see cref="IDragHandler"/> call follows at once.</summary>
public interface IDragBeginHandler
{
    void OnDragBegin(PointerEvent e);
}

/// <summary>Gets the movements of a finger that was pressed on it, also outside of its rectangle.</summary>
public interface IDragHandler
{
    void OnDrag(PointerEvent e);
}

/// <summary>Told when the dragging finger is lifted.</summary>
public interface IDragEndHandler
{
    void OnDragEnd(PointerEvent e);
}

/// <summary>Gets the turns of the wheel over it.</summary>
public interface IScrollHandler
{
    void OnScroll(PointerEvent e);
}
