namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Enter is one more finger, on the main button of a screen: whatever stops the others stops it as well.</summary>
internal static class EnterKey
{
    private const int Finger = Hands.MostFingers - 1;

    /// <summary>True when the screen has a main button that can be reached.</summary>
    public static bool TryPress(SceneObject screen)
    {
        foreach (var button in screen.GetAllInChildren<Button>(includeInactive: false))
        {
            if (!button.IsMain || !button.CanInteract) continue;
            var place = ((RectTransform)button.Transform).ScreenRect.Centre;
            if (!Input.Reaches(button.Object, place)) continue;
            Input.Hands.Press(place, Finger);
            return true;
        }

        return false;
    }

    public static void Lift() => Input.Hands.Release(Finger);
}
