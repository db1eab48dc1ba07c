namespace Quandrel.Application.ChestRewards;

using System.Numerics;
using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Hats;
using Quandrel.Application.Rewards;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.UI.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Presents what was gained as a model, until the player goes on.</summary>
public sealed class RewardsUIRoot : UIRoot<RewardsUIHandle>
{
    public const string DISAPPEAR = "Disappear", HAT_DISAPPEAR = "HatDisappear";

    private const string HAT_TYPE_TEXT = "Accessory";

    /// <summary>Hats are seen from half above, so that their front and their top show.</summary>
    private static readonly Vector3 HAT_ANGLES = new(31.492f, 151.346f, -17.918f);

    public required Button _continueButton;
    public required Animator _animator;
    public required Transform _modelContainerTransform;
    public required Label _itemNameText;
    public required Label _itemDescriptionText;
    public required Label _itemTypeText;
    public required SoundClip _longReward;
    public required SoundClip _shortReward;
    public required SoundGeneratorBehaviour _soundGenerator;
    private bool _isHat;

    protected override void Init()
    {
        foreach (var template in UIHandle.RewardTemplate) ShowModel(template.Create(_modelContainerTransform.Object));
        foreach (var pet in UIHandle.PetTemplate)
            foreach (var model in pet.Instantiate(_modelContainerTransform).UIItemBehaviour) model.SetupForUIWithUIScaleAndOffset();

        _itemNameText.Text = UIHandle.RewardName.GetOrElse("");
        _itemDescriptionText.Text = UIHandle.RewardDescription.GetOrElse("");
        bool isHatReward = UIHandle.RewardType == RewardTypes.HAT;
        _itemTypeText.Text = isHatReward ? HAT_TYPE_TEXT : UIHandle.RewardType;
        if (isHatReward) _modelContainerTransform.Angles = HAT_ANGLES;
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_longReward);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continueButton);

    protected override Task Hide(CancellationToken ct)
    {
        _soundGenerator.Play(_shortReward);
        _animator.Trigger(_isHat ? HAT_DISAPPEAR : DISAPPEAR);
        return _animator.AwaitPlayingAnimation(ct);
    }

    protected override bool HandleAndroidBackButton()
    {
        _continueButton.Click();
        return true;
    }

    private void ShowModel(SceneObject reward)
    {
        if (reward.Get<IUIModelBehaviour>() is not { } model) return;
        _isHat = model is UIHatBehaviour;
        model.SetupForUIWithUIScaleAndOffset();
    }
}
