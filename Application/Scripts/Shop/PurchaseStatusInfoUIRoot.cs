/*
 * Shows how a purchase went: it triggers the animation and the pop sound, waits 1 second, plays
 * the hide sound and waits 0.5 seconds more, after which Idle ends without any input.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Comes and goes by itself.</summary>
public sealed class PurchaseStatusInfoUIRoot : UIRoot<PurchaseStatusInfoUIHandle>
{
    public const string ANIM_TRIGGER_COMPLETE = "Complete";
    public const string ANIM_TRIGGER_FAIL = "Fail";
    public const float STAY_DURATION = 1, HIDE_DURATION = 0.5f;

    public required Animator _animator;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _popClip;
    public required SoundClip _hideClip;

    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct)
    {
        // A Deferred result matches neither branch: no trigger is set, but both sounds and both
        // waits still run.
        if (UIHandle.PurchaseResult == PurchaseResult.Success) _animator.Trigger(ANIM_TRIGGER_COMPLETE);
        else if (UIHandle.PurchaseResult == PurchaseResult.Failed) _animator.Trigger(ANIM_TRIGGER_FAIL);
        _soundGenerator.Play(_popClip);
        await Wait.Seconds(STAY_DURATION, ct);
        _soundGenerator.Play(_hideClip);
        await Wait.Seconds(HIDE_DURATION, ct);
    }

    /// <summary>
    /// True reports the press as handled though nothing is done, so the message keeps its 1.5
    /// seconds.
    /// </summary>
    protected override bool HandleAndroidBackButton() => true;
}
