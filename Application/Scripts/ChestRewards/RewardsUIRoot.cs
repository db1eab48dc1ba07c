/*
 * Builds the reward's model under one container and fills in the texts. Init does it all from the
 * handle: a plain template goes through ShowModel, a pet through its own visuals. ShowModel also
 * notes whether the model is a hat, which later decides the trigger that hides the screen.
 */
namespace Quandrel.Application.ChestRewards;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Application.Rewards;
using Quandrel.Application.UI.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Presents what was gained as a model.</summary>
public sealed class RewardsUIRoot : RewardUIRoot<RewardsUIHandle>
{
    public const string HAT_DISAPPEAR = "HatDisappear";

    private const string HAT_TYPE_TEXT = "Accessory";

    /// <summary>Hats are seen from half above, so that their front and their top show.</summary>
    private static readonly Vector3 HAT_ANGLES = new(31.492f, 151.346f, -17.918f);

    public required Transform _modelContainerTransform;
    public required Label _itemNameText;
    public required Label _itemDescriptionText;
    public required Label _itemTypeText;
    public Label? _headline;
    public required SoundClip _longReward;
    public required SoundClip _shortReward;
    /// <summary>
    /// Set from the model, not from RewardType, so it stays false for pets and for templates
    /// without a UIHatBehaviour.
    /// </summary>
    private bool _isHat;

    protected override SoundClip ClipOfShow => _longReward;
    protected override SoundClip ClipOfHide => _shortReward;
    protected override string TriggerOfHide => _isHat ? HAT_DISAPPEAR : DISAPPEAR;

    protected override void Init()
    {
        foreach (var template in UIHandle.RewardTemplate) ShowModel(template.Create(_modelContainerTransform.Object));
        foreach (var pet in UIHandle.PetTemplate)
            foreach (var model in pet.Instantiate(_modelContainerTransform).UIItemBehaviour) model.SetupForUIWithUIScaleAndOffset();

        _itemNameText.Text = UIHandle.RewardName.GetOrElse("");
        _itemDescriptionText.Text = UIHandle.RewardDescription.GetOrElse("");
        // Decides the type text and the angles only; the hide trigger goes by _isHat.
        bool isHatReward = UIHandle.RewardType == RewardTypes.HAT;
        if (_headline != null) RewardOrigin.Tell(_headline, UIHandle.Source);
        _itemTypeText.Text = isHatReward ? HAT_TYPE_TEXT : UIHandle.RewardType;
        if (isHatReward) _modelContainerTransform.Angles = HAT_ANGLES;
    }

    private void ShowModel(SceneObject reward)
    {
        // A model without this behaviour still appears, as created, but gets no scaling or offset
        // for the UI.
        if (reward.Get<IUIModelBehaviour>() is not { } model) return;
        _isHat = model is UIHatBehaviour;
        model.SetupForUIWithUIScaleAndOffset();
    }
}
