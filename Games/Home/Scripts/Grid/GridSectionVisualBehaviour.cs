/*
 * Shows a floor section in its current state and moves it on when it is offered or bought. Setup
 * comes first: it stores the sale data and shows a still picture from one of the clips. Appear and
 * Unlock then play the clips, the former creating the deposit point and the latter sending it
 * away. The spending calls are passed on to that point and do nothing when it is absent or
 * destroyed. The point's trigger is mirrored into a property that lives as long as this component.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Home;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>One section of the floor as it is seen: hidden, for sale, or open. The ends of its two clips are the pictures of these states.</summary>
public sealed class GridSectionVisualBehaviour : Component
{
    /// <summary>The section's identifier, spelled exactly so.</summary>
    public required string _linkedId;
    public required ClipPlayer _playableDirector;

    /// <summary>Plays when the section comes up for sale, and when it is bought.</summary>
    public required Clip _appearTimeline, _unlockTimeline;
    public required GridVisualization _gridVisualization;

    /// <summary>
    /// Exists before any deposit point does, so others can subscribe early and need not know when a
    /// point is created.
    /// </summary>
    private readonly ReactiveProperty<bool> _isPlayerInSpendTrigger = new(false);
    private Option<SetupData> _setupData;
    private Option<GridSectionDepositPoint> _depositPointInstance;

    public ReadOnlyReactiveProperty<bool> IsPlayerInSpendTrigger => _isPlayerInSpendTrigger;

    public void Setup(GridSectionState state, Option<SetupData> setupData)
    {
        // Stored before the switch, because CreateDepositPoint reads it, here for a locked section
        // or later from Appear.
        _setupData = setupData;
        switch (state)
        {
            case GridSectionState.Hidden:
                // The first moment of the appearing clip stands for hidden. No deposit point is
                // made yet; Appear does that.
                _playableDirector.Show(_appearTimeline, 0);
                _gridVisualization.Object.SetActive(false);
                break;
            case GridSectionState.Locked:
                CreateDepositPoint();
                // The start of the unlocking clip is the picture for sale, and its end, used
                // below, is the open one.
                _playableDirector.Show(_unlockTimeline, 0);
                _gridVisualization.Object.SetActive(false);
                break;
            case GridSectionState.Unlocked:
                _playableDirector.Show(_unlockTimeline, 1);
                _gridVisualization.Object.SetActive(true);
                break;
            default:
                Log.Warning("Encountered unknown grid segment visual state during setup.");
                break;
        }
    }

    /// <summary>
    /// Meant to follow a hidden Setup, as a locked one has already made its deposit point. The
    /// spent amount shown is the one handed to Setup, not read anew.
    /// </summary>
    public void Appear()
    {
        CreateDepositPoint();
        _playableDirector.Play(_appearTimeline);
    }

    public void Unlock()
    {
        _playableDirector.Play(_unlockTimeline);
        _gridVisualization.Object.SetActive(true);
        // The point shrinks first and destroys itself later, so the reference outlives it. This is
        // why each use goes through FilterDestroyed.
        foreach (var point in _depositPointInstance.FilterDestroyed()) point.ScaleToZeroAndDestroy();
    }

    /// <summary>
    /// Compared exactly, so a difference in case means no link.
    /// </summary>
    public bool IsLinkedToSection(IGridSectionConfig config) => config.Id == _linkedId;

    public void ShowGridVisualization() => _gridVisualization.Show();

    public void HideGridVisualization() => _gridVisualization.Hide();

    public void AnimateSpend(int particleCount, int remainingCostAfterSpend)
    {
        foreach (var point in _depositPointInstance.FilterDestroyed()) point.AnimateSpend(particleCount, remainingCostAfterSpend);
    }

    public void AnimateToReadyToSpendState()
    {
        foreach (var point in _depositPointInstance.FilterDestroyed()) point.AnimateToReadyToSpendState();
    }

    public void AnimateToSpendingState()
    {
        foreach (var point in _depositPointInstance.FilterDestroyed()) point.AnimateToSpendingState();
    }

    public void AnimateToInsufficientState()
    {
        foreach (var point in _depositPointInstance.FilterDestroyed()) point.AnimateToInsufficientState();
    }

    public void AnimateToDefaultState()
    {
        foreach (var point in _depositPointInstance.FilterDestroyed()) point.AnimateToDefaultState();
    }

    /// <summary>
    /// Does nothing without sale data. Setup of the point runs before the subscription, so a
    /// listener that reacts to the trigger finds the price in place.
    /// </summary>
    private void CreateDepositPoint()
    {
        foreach (var data in _setupData)
        {
            var point = data.DepositPointTemplate.Create(Object);
            point.Setup(data.Config, data.SpentAmount, data.SharedResourceParticles, data.SharedResourceParticlesAttractor);
            // Tied to the point's token, so the subscription ends with the point while the
            // mirrored property stays.
            point.IsPlayerInTrigger.Subscribe(isInside => _isPlayerInSpendTrigger.Value = isInside).RegisterTo(point.DestroyToken);
            _depositPointInstance = new(point);
        }
    }

    /// <summary>What a section needs to be sold.</summary>
    public sealed class SetupData(
        Template<GridSectionDepositPoint> depositPointTemplate, int spentAmount, IGridSectionConfig config, Particles sharedResourceParticles,
        Transform sharedResourceParticlesAttractor)
    {
        public Template<GridSectionDepositPoint> DepositPointTemplate { get; } = depositPointTemplate;
        public int SpentAmount { get; } = spentAmount;
        public IGridSectionConfig Config { get; } = config;
        public Particles SharedResourceParticles { get; } = sharedResourceParticles;
        public Transform SharedResourceParticlesAttractor { get; } = sharedResourceParticlesAttractor;
    }
}
