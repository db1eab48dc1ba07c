namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Keys of the keyboard that stand for a button on the screen.</summary>
public static class KeyedClicks
{
    /// <summary>Clicks if a finger could do so at this moment; whatever stops the finger stops the key as well.</summary>
    public static bool ClickIfInReach(this Button button)
    {
        if (!button.Object.IsActive || !button.CanInteract
            || !Input.Reaches(button.Object, ((RectTransform)button.Transform).ScreenRect.Centre)) return false;
        button.Click();
        return true;
    }
}
