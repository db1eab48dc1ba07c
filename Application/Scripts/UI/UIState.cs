namespace Quandrel.Application.UI;

/// <summary>The life of one screen, as seen on its handle; it only moves forward.</summary>
public enum UIState
{
    None = 0,
    Load = 1,
    Show = 2,
    Idle = 3,
    Hide = 4,
    Done = 5,
}
