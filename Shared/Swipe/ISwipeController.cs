namespace Quandrel.Shared.Swipe;

using R3;

/// <summary>Steering by swipes to the sides, anywhere on the screen.</summary>
public interface ISwipeController
{
    /// <summary>
    /// How far the finger moved in the last physics step, as a share of the screen's width. Every step is published, equal ones
    /// too: their sum is the way of the finger.
    /// </summary>
    ReadOnlyReactiveProperty<float> HorizontalChange { get; }

    /// <summary>Ends when the token is cancelled. The control stays off until <see cref="SetSwipeEnabled"/> switches it on.</summary>
    Task OpenControl(bool shouldShowTutorial, CancellationToken ct);

    void SetSwipeEnabled(bool isEnabled);

    /// <summary>The player has understood; may be raised several times.</summary>
    event Action? TutorialShown;
}
