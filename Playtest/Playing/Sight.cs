/*
 * Reads the scene as it stands at the moment of the call and decides what a person could see or
 * touch. No result is stored, so it holds only for that moment and waiting callers must ask again
 * each frame. Find and Describe go by visibility alone, while FindButton goes through CanReach,
 * which adds the view's bounds and the input system's own answer. When a press waits in vain,
 * WhatHinders goes through the same conditions and words the first one that fails.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;

/// <summary>What a person could read and touch on the screen at this moment.</summary>
public static class Sight
{
    private const float Faintest = .5f;

    /// <summary>An element by its text, or by its identifier or object name.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var element in Scenes.FindAll<CanvasElement>())
            if (IsCalled(element.Object, name) && IsVisible(element.Object)) return element.Object;
        return null;
    }

    /// <summary>A control that a finger would reach now, which says so itself or on something upon it.</summary>
    public static Control? FindButton(string name)
    {
        // Namesakes that are hidden, switched off or covered are passed over. Null can therefore
        // also mean that the button exists but is out of reach, which Player.PickFromList takes as
        // its sign to drag the list.
        foreach (var control in Scenes.FindAll<Control>())
            if (Says(control.Object, name) && CanReach(control)) return control;
        return null;
    }

    /// <summary>Also one that has been scrolled out of sight.</summary>
    public static Control? FindButtonAnywhere(string name) => Scenes.FindAll<Control>().Find(control => Says(control.Object, name));

    /// <summary>
    /// Tests the centre, the same point that Player.Press taps. IsVisible has to come before
    /// PlaceOf, because it rejects elements without a RectTransform, on which the cast there would
    /// throw.
    /// </summary>
    public static bool CanReach(Control control) =>
        control.CanInteract && IsVisible(control.Object) && IsOnScreen(PlaceOf(control)) && Input.Reaches(control.Object, PlaceOf(control));

    public static Vector2 PlaceOf(Control control) => ((RectTransform)control.Transform).ScreenRect.Centre;

    /// <summary>Why nobody can press what says so.</summary>
    public static string WhatHinders(string name)
    {
        string hindrance = "is nowhere";
        // Inactive controls are included so that a button that is merely hidden is not reported as
        // nowhere. If no match is visible, the last one found gives the answer.
        foreach (var control in Scenes.FindAll<Control>(includeInactive: true))
        {
            if (!Says(control.Object, name)) continue;
            hindrance = WhatHinders(control);
            if (IsVisible(control.Object)) break;       // others of that name may be hidden somewhere
        }

        return hindrance;
    }

    private static string WhatHinders(Control control)
    {
        string place = $"is \"{control.Object.Path}\" and";
        if (!IsVisible(control.Object)) return $"{place} hidden";
        if (!control.CanInteract) return $"{place} switched off";
        if (!IsOnScreen(PlaceOf(control))) return $"{place} mostly outside of the screen";
        if (Input.ElementAt(PlaceOf(control)) is not { } above) return $"{place} lets touches through";
        // Climbs from the element that takes the touch. Meeting the control itself means that a
        // finger would reach it, so what is left is Player.Press waiting for its place to rest.
        for (var at = above; at != null; at = at.Parent)
        {
            if (at == control.Object) return $"{place} keeps moving";
            if (at.Get<UIBlockerBehaviour>() is { } blocker) return $"{place} blocked by {blocker.Holder}";
        }

        return $"{place} covered by \"{above.Path}\"";
    }

    /// <summary>All texts on the screen, for those who look for another one.</summary>
    public static string Describe()
    {
        var texts = Scenes.FindAll<Label>().FindAll(static label => label.Text.Length > 0 && IsVisible(label.Object))
            .ConvertAll(static label => $"\"{label.Text}\"");
        return texts.Count == 0 ? "no text" : string.Join(", ", texts);
    }

    private static bool IsOnScreen(Vector2 place) => place.X >= 0 && place.Y >= 0 && place.X < GameView.Width && place.Y < GameView.Height;

    private static bool Says(SceneObject root, string name)
    {
        if (IsCalled(root, name)) return true;
        // Does not descend into a child with a control of its own, so the text of a nested button
        // is not credited to the outer one.
        foreach (var child in root.Children)
            if (child.IsActive && child.Get<Control>() == null && Says(child, name)) return true;
        return false;
    }

    private static bool IsCalled(SceneObject element, string name) =>
        element.Name == name
        || element.Get<Label>() is { } label && label.Text == name
        || element.Get<UIElementIdentifier>() is { } identifier && identifier.Id == name;

    public static bool IsVisible(SceneObject element)
    {
        float alpha = 1;
        // One inactive ancestor or disabled canvas is enough to hide the element. Group opacities
        // multiply: two groups at .7 give .49, which is below Faintest.
        for (var at = element; at != null; at = at.Parent)
        {
            if (!at.ActiveSelf || at.Get<Canvas>() is { Enabled: false }) return false;
            if (at.Get<CanvasGroup>() is { Enabled: true } group) alpha *= group.Alpha;
        }

        if (alpha < Faintest || element.Transform is not RectTransform rect) return false;
        var area = rect.ScreenRect;
        float beside = element.GetInParents<Canvas>() is { IsWide: true } ? GameView.Beside : 0;
        return area.Right > -beside && area.Top > 0 && area.X < GameView.Width + beside && area.Y < GameView.Height;
    }
}
