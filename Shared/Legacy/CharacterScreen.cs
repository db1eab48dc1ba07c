/*
 * Fills two tabs with buttons made from the palette of the manager's figure, and borrows that
 * figure while the screen is open. Enable moves it beside characterPoint, lets it track that
 * point, fades the home canvas out and switches the curve off. Disable undoes this with the parent
 * and curve state kept in home and wasBent, so the two belong in pairs. A button gets only its
 * index and a flag for its kind; the figure itself changes elsewhere, and ChangeItem follows the
 * choice.
 */
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Lets the player choose how he looks in the older games. He stands on the screen himself meanwhile.</summary>
public sealed class CharacterScreen : SingletonBehaviour<CharacterScreen>
{
    /// <summary>One panel for each tab; only one is shown.</summary>
    public required Transform propListParent, characterListParent;
    public required Transform propList, characterList;

    /// <summary>Where he stands.</summary>
    public required Transform characterPoint;

    /// <summary>The second one takes the hat off.</summary>
    public required Template<InventoryButton> propButtonTemplate, nullPropButtonTemplate, characterButtonTemplate;
    public required Image propButtonImage, characterButtonImage;
    public Rgba buttonInactiveColor = new(180, 180, 200);

    /// <summary>Shown while the screen is open.</summary>
    public required SceneObject content;

    private SceneObject? home;
    private Tween? scaleTween;
    private bool wasBent = true;

    /// <summary>
    /// Without a manager or a figure this is an empty palette, so the loops over it add no buttons
    /// and need no check of their own.
    /// </summary>
    private static CharacterPallette Pallette => TryFindLook(out var look) ? look.pallette : new();

    public void Enable()
    {
        content.SetActive(true);
        LoadPropList();
        if (TryFindLook(out var look))
        {
            // Has to be read before SetParent. A second Enable without a Disable between would
            // store the screen's own parent here, and the figure would stay on the screen.
            home = look.Object.Parent;
            look.Object.SetParent(characterPoint.Parent!.Object, keepWorld: false);      // what stands on a screen is shown on it
            look.SetTrackingPoint(characterPoint);
            look.Object.SetLayer(ModelView.UiLayer);
        }

        Scenes.Find<IHomeCanvas>()?.FadeOffCanvas(0);
        // Read before the curve is switched off, since Disable restores this value; where there is
        // no curve it becomes false.
        wasBent = CurveOffset.Exists(out var curve) && curve.CurveEnabled;
        SetCurve(false);
    }

    public void Disable()
    {
        content.SetActive(false);
        if (TryFindLook(out var look))
        {
            look.Object.SetParent(home, keepWorld: false);
            look.SetPreviousTrackingPoint();
            look.Object.SetLayer(Layers.Default);
        }

        Scenes.Find<IHomeCanvas>()?.FadeInCanvas(0);
        SetCurve(wasBent);      // a room stays level
    }

    public void LoadPropList()
    {
        Show(propListParent, characterListParent, propButtonImage, characterButtonImage);
        Quandrel.Legacy.Utilities.DestroyChildren(propList);
        var props = Pallette.PropsPlain;
        // The index counts in PropsPlain, the array SetProp creates from, so the order of the
        // buttons must stay that of the array.
        for (int i = 0; i < props.Length; i++) AddButton(propButtonTemplate, propList, props[i], i).prop = true;
        nullPropButtonTemplate.Create(propList.Object);
    }

    public void LoadCharacterList()
    {
        Show(characterListParent, propListParent, characterButtonImage, propButtonImage);
        Quandrel.Legacy.Utilities.DestroyChildren(characterList);
        var characters = Pallette.Characters;
        for (int i = 0; i < characters.Length; i++) AddButton(characterButtonTemplate, characterList, characters[i].model, i).character = true;
    }

    /// <summary>After a choice: what he has put on belongs to the screen as well.</summary>
    public void ChangeItem()
    {
        if (TryFindLook(out var look)) look.Object.SetLayer(ModelView.UiLayer);
        // Completing comes before killing, so that a punch cut short does not leave its squeezed
        // scale as the start of the next. The point is punched, not the figure, because the figure
        // copies the point's scale in each late update.
        scaleTween?.Complete();
        scaleTween?.Kill();
        scaleTween = characterPoint.TweenPunchScale(new Vector3(.2f, -.2f, .2f), .3f, vibrato: 1, elasticity: .2f);
    }

    protected override void OnStarted() => content.SetActive(false);

    private static bool TryFindLook([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out CharacterVisuals? look) =>
        (look = Manager.Exists(out var manager) ? manager.characterVisuals : null) != null;

    private void Show(Transform shown, Transform hidden, Image chosenTab, Image otherTab)
    {
        (chosenTab.Colour, otherTab.Colour) = (Rgba.White, buttonInactiveColor);
        shown.Object.SetActive(true);
        hidden.Object.SetActive(false);
    }

    private static InventoryButton AddButton(Template<InventoryButton> template, Transform list, Template model, int index)
    {
        var button = template.Create(list.Object);
        button.index = index;
        // A button without a modelParent stays without a model, but still has its index.
        if (button.modelParent is { } place) model.Create(place.Object).SetLayer(ModelView.UiLayer);
        return button;
    }

    private static void SetCurve(bool isBent)
    {
        if (CurveOffset.Exists(out var curve)) curve.CurveEnabled = isBent;
    }
}
