/*
 * Shows a tapped item's name and text, with buttons for what it offers. Activate fills the bubble
 * from the item and lets it grow. Deactivate shrinks and then hides it, but keeps targetItem,
 * which OnInteract and GoToGameButton still use. While the shrinking runs, active already tells
 * that the bubble is closed.
 */
namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Tells about the item that was tapped, and what can be done with it.</summary>
public sealed class InfoBubble : Component
{
    private const string Prefix = "Item ", Plain = "Used to decorate your homespace", Toggle = "Toggle";
    private const float Seconds = .3f;

    private static readonly Vector3 Answer = new(.1f, -.1f, .1f);

    public required Label titleText, descriptionText, gameText;

    /// <summary>Shown for what can be moved, and for what leads to a game.</summary>
    public required SceneObject movePromptBox, gameBox;

    /// <summary>Stays over the item.</summary>
    public required StickTo parent;
    public required SceneObject _interactButtonSceneObject;
    public required Button _interactButton;

    /// <summary>The last one that was asked about; it can still be turned when the bubble is gone.</summary>
    public Item? targetItem;
    public bool active;

    public void Activate(Item item)
    {
        (active, targetItem) = (true, item);
        Object.SetActive(true);
        _interactButtonSceneObject.SetActive(item.InteractionAnimator != null);
        // Without a display name the object's name serves, so "Item Chair" becomes "Chair".
        titleText.Text = item.displayName.Length > 0 ? item.displayName : item.Object.Name.Replace(Prefix, "", StringComparison.Ordinal);
        descriptionText.Text = item.description.Length > 0 ? item.description : Plain;
        gameBox.SetActive(item.sceneToLoad.Length > 0);
        gameText.Text = "From " + item.fromGameName;
        movePromptBox.SetActive(!item.immovable);
        parent.Target = item.Transform;
        Transform.KillTweens();
        Transform.LocalScale = Vector3.Zero;
        Transform.TweenScale(1, Seconds).Ease(Ease.OutBack);
    }

    public void Deactivate()
    {
        if (!active) return;
        _interactButtonSceneObject.SetActive(false);
        active = false;
        Transform.KillTweens();
        Transform.TweenScale(0, Seconds).Ease(Ease.InBack).OnComplete(() =>
        {
            // Activate may have opened it again within these .3 seconds, and then it has to stay.
            if (!active) Object.SetActive(false);
        });
    }

    public void OnInteract()
    {
        if (targetItem == null || targetItem.InteractionAnimator == null) return;
        var moved = targetItem.InteractionAnimator;
        moved.Set(Toggle, !moved.IsOn(Toggle));
        AnimateItem(targetItem.Transform);
    }

    public static void AnimateItem(Transform target)
    {
        // A punch still under way is finished first, so that quick repeats start from the item's
        // own scale and do not distort it.
        target.CompleteTweens();
        target.TweenPunchScale(Answer, Seconds, vibrato: 1, elasticity: .2f);
    }

    public void GoToGameButton()
    {
        Deactivate();
        if (targetItem == null || !Manager.Exists(out var manager) || !GridManager.Exists(out var grid)) return;
        // Outro.End reads this when the clip is over; an empty name would lead back to the map
        // instead of into a game.
        manager.lastGame = targetItem.sceneToLoad;
        grid.StartOutroAlt();
    }

    protected override void OnStarted() => _interactButton.Clicked += OnInteract;
}
