/*
 * Sells a random reward for gems and shows it in a view that all machines and chests share through
 * UIManager. OnStarted makes a floating button for this one and borrows the view; the button calls
 * Summon, which takes the gems, blocks further draws through IsSummoning and lets Show fill the
 * view. Close undoes this and passes on a drawn companion, which waits in newCompanion until then.
 * If the component is disabled first, OnDisabled passes him on instead.
 */
namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Draws for gems, on an item of the home: a machine, or a chest that is gone afterwards. A companion that was drawn joins the player when
/// its view is closed.
/// </summary>
public sealed class Gacha : Component
{
    private const float HatScale = .14699f, HatHeight = .359f, Pause = 1, GrowSeconds = 1, ShrinkSeconds = .3f, ReturnSeconds = .7f;

    /// <summary>
    /// Written on the button only when that is enabled, so a later change is charged at once but
    /// shown only after the next enabling.
    /// </summary>
    public int summonCost = 15;
    public bool chest;

    /// <summary>None: the table of the <see cref="Manager"/>.</summary>
    public RewardPallette? rewards;

    /// <summary>The machine's own.</summary>
    public Animator? itemAnimator;
    public GachaButton? gachaButton;
    /// <summary>
    /// This and the fields below belong to the shared view, unlike the button, which is this
    /// component's own.
    /// </summary>
    public Animator? animator;
    public Transform? iconParent;
    public Label? nameText, descriptionText;

    /// <summary>Drawn, and not yet with the player.</summary>
    public Template<NPC>? newCompanion;
    public bool initialized;

    public void Summon()
    {
        if (!initialized || !UIManager.Exists(out var screens) || !Manager.Exists(out var manager) || screens.IsSummoning) return;
        screens.currentCacha = this;
        animator!.Transform.Position = Transform.Position;
        // Nothing has opened or faded yet, so a draw that cannot be paid leaves the garden as it
        // was.
        if (!manager.SubtractGems(summonCost)) return;
        if (itemAnimator != null) itemAnimator.Set("Open", true);
        if (GridManager.Exists(out var grid)) grid.FadeOffCanvas(1);
        screens.IsSummoning = true;
        animator.Trigger("Summon");
        ScaleButton(0, ShrinkSeconds);
        // Each entry of its own table is equally likely, and one listed twice comes twice as
        // often. A missing or empty table leaves the choice to the manager.
        if (rewards is { Rewards.Length: > 0 } own) Show(own.Rewards[Dice.Next(own.Rewards.Length)]);
        else if (manager.GetReward() is { } reward) Show(reward);
    }

    public void Close()
    {
        if (!UIManager.Exists(out var screens) || !screens.IsSummoning) return;
        screens.IsSummoning = false;
        animator!.Trigger("Close");
        if (itemAnimator != null) itemAnimator.Set("Open", false);
        if (GridManager.Exists(out var grid)) grid.FadeInCanvas(1);
        ScaleButton(1, ReturnSeconds);
        // Has to come before the chest is cleared away: that destroys this component as well, and
        // a companion still waiting would then be handled by OnDisabled.
        GiveReward();
        if (!chest || grid == null || Object.GetInParents<Item>() is not { parentCell: var cell } || cell == null) return;
        if (gachaButton != null) gachaButton.Object.Destroy();
        grid.ClearItem(cell);
    }

    public void GiveReward()
    {
        if (newCompanion is null) return;
        if (Manager.Exists(out var manager)) manager.AddGachaRewardCompanion(newCompanion);
        // Emptied so that neither a second call nor OnDisabled adds him again.
        newCompanion = null;
    }

    public static bool CharacterPaletteContains(Template reward) =>
        Manager.Exists(out var manager) && manager.characterVisuals != null &&
        Array.Exists(manager.characterVisuals.pallette.Characters, character => character.model == reward);

    public static void SetLayerAllChildren(Transform root, int layer) => root.Object.SetLayer(layer);

    protected override void OnStarted()
    {
        if (!UIManager.Exists(out var screens)) return;
        // Made under the parent for floating buttons and not under this object, so it does not
        // vanish along with it; OnDisabled hides it and OnDestroyed removes it.
        gachaButton = (chest ? screens.chestButtonTemplate : screens.gachaButtonTemplate).Create(screens.floatingButtonsParent.Object);
        (animator, iconParent) = (screens.gachaAnimator, screens.gachaIconParent);
        (nameText, descriptionText) = (screens.gachaNameText, screens.gachaDescriptionText);
        initialized = true;
        // An enabling before this point found no button and did nothing, so it is made up for
        // here.
        OnEnabled();
    }

    protected override void OnEnabled()
    {
        if (!initialized || gachaButton == null) return;
        // Set before Enable, which switches the button off again if it has no gacha.
        gachaButton.gacha = this;
        gachaButton.Object.SetActive(true);
        gachaButton.Enable();
        gachaButton.Transform.LocalScale = Vector3.Zero;
        gachaButton.Transform.KillTweens();
        // It waits one second at zero size and grows for another, so it is full after two. The
        // tweens are ended first, or an old one would pull at the same scale.
        gachaButton.Transform.TweenScale(1, GrowSeconds).Delay(Pause).Ease(Ease.OutBack);
    }

    /// <summary>Who leaves with the view open has paid for what it shows.</summary>
    protected override void OnDisabled()
    {
        if (newCompanion is not null)
        {
            if (Manager.Exists(out var manager)) manager.companions.Add(newCompanion);
            if (chest && Object.GetInParents<Item>() is { parentCell: var cell } && cell != null) cell.item = null;      // it opens once
            newCompanion = null;
        }

        if (gachaButton != null) gachaButton.Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (gachaButton != null) gachaButton.Object.Destroy();
    }

    private static bool IsHat(Template reward) =>
        Manager.Exists(out var manager) && manager.characterVisuals != null &&
            Array.IndexOf(manager.characterVisuals.pallette.PropsPlain, reward) >= 0;

    private void Show(Template reward)
    {
        // The parent is shared, so the model of an earlier draw, maybe from another machine, may
        // still hang there.
        Quandrel.Legacy.Utilities.DestroyChildren(iconParent!);
        var model = ModelOf.Template(reward);
        // The type decides first, then the palettes. Only a companion is remembered for handing
        // over.
        if (reward is Template<NPC> companion)
        {
            newCompanion = companion;
            descriptionText!.Text = "Loyaly accompanies you on your adventures!";
        }
        else if (IsHat(reward))
        {
            (model.Transform.LocalScale, model.Transform.LocalPosition) = (new(HatScale), new(0, HatHeight, 0));
            descriptionText!.Text = "A stylish headwear for your hero!";
        }
        else if (CharacterPaletteContains(reward)) descriptionText!.Text = "A new hero to play with!";

        SetLayerAllChildren(model.Transform, Layers.UI);
        iconParent!.Object.Add(model);
        nameText!.Text = reward.Inert.Name;
    }

    /// <summary>
    /// Shrinks the button to 0 for a draw and brings it back to 1. A tween still running is ended,
    /// so that quick opening and closing does not leave two at odds.
    /// </summary>
    private void ScaleButton(float to, float seconds)
    {
        if (gachaButton == null) return;
        gachaButton.Transform.KillTweens();
        gachaButton.Transform.TweenScale(to, seconds);
    }
}
