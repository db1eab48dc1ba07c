using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>One entry of a list: a figure, a hat, an item of the home or a kind of block, with its model and how many there are.</summary>
public sealed class InventoryButton : Component, IPointerDownHandler
{
    private const string Normal = "Normal";

    public Image? icon, iconShadow;

    /// <summary>Where its model is shown.</summary>
    public Transform? modelParent;
    public Label? amountText;

    /// <summary>Its place in the palette.</summary>
    public int index;

    /// <summary>What a block is called.</summary>
    public string id = "";

    /// <summary>What it stands for.</summary>
    public bool prop, character, item, block;
    public int amount;

    private Tween? scaleTween;

    public void ButtonPressed()
    {
        if (!Manager.Exists(out var manager) || manager.characterVisuals == null || !prop && !character) return;
        var look = manager.characterVisuals;
        if (prop)
        {
            look.SetProp(index);
            ArcadeVisit.Current.Hat = look.prop != null ? look.prop.Name : "";
        }
        else
        {
            look.SetCharacter(index);
            ArcadeVisit.Current.ChooseFigure(look.pallette.Characters[index].model.Inert.Name);
        }

        if (CharacterScreen.Exists(out var screen)) screen.ChangeItem();
    }

    public void AddToAmount()
    {
        ShowAmount(amount + 1);
        PunchModelScale();
    }

    /// <summary>The last one takes the button with it.</summary>
    /// <param name="removeFromPack">Also from what the player carries.</param>
    public void DecreaseAmount(bool removeFromPack)
    {
        ShowAmount(amount - 1);
        var menu = Scenes.Find<IInventoryMenu>(includeInactive: true);
        if (amount < 1)
        {
            menu?.buttonList.Remove(this);
            Object.Destroy();
        }

        if (removeFromPack) menu?.RemoveResourceByID(id);
    }

    /// <summary>Puts the button back into its usual look, and once more when everything has come to rest.</summary>
    public async Task RestoreNormal()
    {
        if (Get<Animator>() is not { } animator) return;
        animator.Trigger(Normal);
        await Wait.Seconds(1, DisableToken);
        animator.Trigger(Normal);
    }

    public void PunchModelScale()
    {
        if (modelParent is null) return;
        scaleTween?.Complete();
        scaleTween?.Kill();
        scaleTween = modelParent.TweenPunchScale(new(.3f, .6f, .3f), .5f, vibrato: 1, elasticity: .2f);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if ((item || block) && Scenes.Find<IInventoryMenu>() is { } menu) menu.selectedButton = this;
    }

    protected override void OnStarted()
    {
        if (Get<Button>() is { } button) button.Clicked += ButtonPressed;
        if (modelParent is null) return;
        modelParent.TweenPunchRotation(new(0, 10, 0), 5, vibrato: 1, elasticity: .5f);
        PunchModelScale();
    }

    private void ShowAmount(int count)
    {
        amount = count;
        if (amountText != null) amountText.Text = amount.ToString(CultureInfo.InvariantCulture);
    }
}
