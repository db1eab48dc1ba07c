namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>An element to leave free, perhaps with a tapping finger on it.</summary>
public sealed class HighlightArea(RectTransform rect, bool useTapIndicator)
{
    /// <summary>What is no wider than that can't be hit.</summary>
    private const float LeastSize = 4;

    public RectTransform Rect { get; } = rect;

    public bool UseTapIndicator { get; } = useTapIndicator;

    /// <summary>Stays free beside what the player is asked for, and is no reason to go on asking.</summary>
    public bool IsAside { get; init; }

    /// <summary>A finger would do something there now. A place without a key of its own belongs to whatever lies below it.</summary>
    public bool CanBePressed
    {
        get
        {
            if (Rect.Object == null || !Rect.Object.IsActive) return false;
            if (Rect.Object.GetInParents<Control>() is { } around) return IsInReach(around, Rect);
            return Rect.Object.GetInChildren<Control>() is { } within ? IsInReach(within, within.Rect) : IsInPicture(Rect);
        }
    }

    private static bool IsInReach(Control key, RectTransform place) =>
        key.CanInteract && IsInPicture(place) && Input.Reaches(key.Object, place.ScreenRect.Centre);

    private static bool IsInPicture(RectTransform element)
    {
        var (place, beside) = (element.ScreenRect, element.Object.GetInParents<Canvas>() is { IsWide: true } ? GameView.Beside : 0);
        return place is { Width: > LeastSize, Height: > LeastSize } && place.Centre.Y >= 0 && place.Centre.Y < GameView.Height
            && place.Centre.X >= -beside && place.Centre.X < GameView.Width + beside;
    }
}
