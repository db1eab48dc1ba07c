/*
 * Runs the chest animation on fixed times: Init picks the chest, Show starts the sound, Idle waits
 * out the opening and Hide plays the exit.
 */
namespace Quandrel.Application.Shop;

using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Plays the opening of a chest from its first to its last moment; nothing can cut it short.</summary>
public sealed class ChestPurchaseUIRoot : UIRoot<ChestPurchaseUIHandle>
{
    public const string ANIM_CHEST_TYPE = "ChestType";
    public const string ANIM_HIDE = "HideChest";
    private const float OPENING_DURATION = 2.33f, HIDE_DURATION = 0.5f;

    public required Animator _animator;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _chestOpenClip;

    /// <summary>
    /// A value outside the enum falls back to 0, the common chest; 7, for example, gives 0.
    /// </summary>
    private int ChestType => Enum.IsDefined(UIHandle.ChestType) ? (int)UIHandle.ChestType : 0;

    protected override void Init() => _animator.Set(ANIM_CHEST_TYPE, ChestType);

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_chestOpenClip);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct) => await Wait.Seconds(OPENING_DURATION, ct);

    protected override async Task Hide(CancellationToken ct)
    {
        // Shifted by one, so the three chests send 1, 2 and 3, and 0 is never sent as a hide
        // value.
        _animator.Set(ANIM_HIDE, ChestType + 1);
        await Wait.Seconds(HIDE_DURATION, ct);
    }

    /// <summary>
    /// Reports the press as handled without doing anything, so the animation runs on.
    /// </summary>
    protected override bool HandleAndroidBackButton() => true;
}
