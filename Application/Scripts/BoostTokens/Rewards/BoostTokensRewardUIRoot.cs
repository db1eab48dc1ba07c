/*
 * Fills the amount into the reward screen and chooses its sounds, the long clip for showing and
 * the short one for hiding.
 */
namespace Quandrel.Application.BoostTokens.Rewards;

using Quandrel.Application.Rewards;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Hands over boost tokens.</summary>
public sealed class BoostTokensRewardUIRoot : RewardUIRoot<BoostTokensRewardUIHandle>
{
    public required Label _amountText;
    public required SoundClip _longRewardClip;
    public required SoundClip _shortRewardClip;

    protected override SoundClip ClipOfShow => _longRewardClip;
    protected override SoundClip ClipOfHide => _shortRewardClip;

    /// <summary>
    /// An absent amount leaves the label empty.
    /// </summary>
    protected override void Init() => _amountText.Text = UIHandle.AmountText.GetOrElse("")!;
}
