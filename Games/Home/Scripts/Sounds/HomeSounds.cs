/*
 * Turns events of the grid, the soft currency and the camera flights into sounds. Initialize
 * subscribes to them, and the handlers play through two helpers: Play at plain pitch on FX1,
 * PlayNext on a rising scale on FX2. The fields carry state from one event to the next: whether a
 * deposit runs, whether a drop was refused, and which note is due. Dispose ends the subscriptions.
 */
namespace Quandrel.Home.Sounds;

using Quandrel.Application.Sounds;
using Quandrel.Application.SoftCurrency;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Lets the home be heard: things that are lifted, carried from cell to cell and set down, coins that flow, floor that unfolds, the wind of the
/// flights.
/// </summary>
public sealed class HomeSounds(
    ISoundsController soundsController, IGridController gridController, ISoftCurrencyController softCurrencyController,
    ITransitionController transitionController)
    : IGridController.ISectionUnlockListener, IItemInteractionHandler, IInitializable, IDisposable
{
    /// <summary>
    /// From the sixteenth note in a row the pitch stays at this step.
    /// </summary>
    private const int HighestNote = 15;
    private const float CellVolume = .35f;

    private readonly CompositeDisposable subscriptions = [];
    private bool isDepositing, isRefused;
    private int note;

    public void Initialize()
    {
        // The first value only tells the state at the time of subscribing, so it is skipped. After
        // that only a change between holding and not holding sounds.
        gridController.CurrentlyDraggedItem.Skip(1).Select(static dragged => dragged.HasValue).DistinctUntilChanged()
            .Subscribe(PlayHand).AddTo(subscriptions);
        // Both neighbours must hold a cell, so the first cell and the end of the carrying are
        // silent: none, A, B, none gives one tick, at B.
        gridController.CarriedOver.Pairwise().Where(static cells => cells.Previous.HasValue && cells.Current.HasValue)
            .Subscribe(_ => soundsController.Play(SoundBook.Tick, 1, CellVolume, ISoundsController.Source.FX2)).AddTo(subscriptions);
        gridController.ItemRefused += NoteRefusal;
        // Each report resets the note too, so a new deposit starts at the bottom of the scale.
        gridController.CurrentDepositingSection.Subscribe(section => (isDepositing, note) = (section.HasValue, 0)).AddTo(subscriptions);
        softCurrencyController.CurrentAmount.Pairwise().Subscribe(amounts =>
        {
            // Income, and spending outside a deposit, makes no sound.
            if (isDepositing && amounts.Current < amounts.Previous) PlayNext(SoundBook.Pay);
        }).AddTo(subscriptions);
        // Only flags that turn true pass, so the flight back from the map, which sets its flag to
        // false, is silent.
        transitionController.IsPlayingIntroTransition.Merge(transitionController.IsMapOpen).Where(static isFlying => isFlying)
            .Subscribe(_ => Play(SoundBook.Whoosh)).AddTo(subscriptions);
        gridController.PresetItemAdded += PlayPresetItem;
        gridController.RegisterSectionUnlockListener(this);
        gridController.RegisterItemInteractionHandler(this);
    }

    /// <summary>Each thing answers a press, also one that does nothing else.</summary>
    public Task HandleItemInteraction(ShortGuid guid, CancellationToken ct)
    {
        if (gridController.GetItemComponent<IInteractableItem>(guid).HasValue) Play(SoundBook.Bounce);
        return Task.CompletedTask;
    }

    public void StartOfSectionUnlock(IGridSectionConfig gridSectionConfig)
    {
        // Preset items that appear after this climb the scale from its first note.
        note = 0;
        Play(SoundBook.Build);
    }

    public Task PostSectionUnlock(IGridSectionConfig gridSectionConfig, CancellationToken ct) => Task.CompletedTask;

    public void Dispose()
    {
        gridController.PresetItemAdded -= PlayPresetItem;
        gridController.ItemRefused -= NoteRefusal;
        gridController.UnregisterSectionUnlockListener(this);
        subscriptions.Dispose();
    }

    private void NoteRefusal() => isRefused = true;

    private void PlayHand(bool isHolding)
    {
        // A refusal sounds only if it was noted before the drag ended. The flag is then cleared,
        // so it cannot turn the next good drop into an error.
        Play(isHolding ? SoundBook.PickUp : isRefused ? SoundBook.Error : SoundBook.PutDown);
        isRefused = false;
    }

    private void PlayPresetItem(ShortGuid guid) => PlayNext(SoundBook.Appear);

    private void Play(SoundClip clip) => soundsController.Play(clip, 1, 1, ISoundsController.Source.FX1);

    /// <summary>Each one a note higher.</summary>
    private void PlayNext(SoundClip clip)
    {
        // The old value is used and the field moves on: note 0 plays the first step and leaves 1
        // for the next.
        float pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, Math.Min(note++, HighestNote));
        soundsController.Play(clip, pitch, 1, ISoundsController.Source.FX2);
    }
}
