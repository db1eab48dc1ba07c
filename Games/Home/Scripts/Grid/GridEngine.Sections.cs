/*
 * Links section configs to the visuals found in the scene and passes states, payments and
 * animations on to them. SetupSections gathers the visuals and hides them; SetupGridSection then
 * gives a config's visual its real state and listens for the player at its deposit point. What it
 * hears goes into _currentTriggeredSection, which the grid's controller follows. Calls for a
 * single section go through FindVisual and do nothing if it finds none. Two curves over the number
 * of steps paid set the pace of the coins.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Home;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The sections of the floor, and how they are paid for.</summary>
public sealed partial class GridEngine
{
    public required Template<GridSectionDepositPoint> _depositPointTemplate;

    /// <summary>The coins that fly into the deposit points, and where they end; shared by all sections.</summary>
    public required Particles _sharedResourceParticles;
    public required Transform _sharedResourceParticlesAttractor;

    /// <summary>By the number of steps paid so far: seconds until the next one, and its coins.</summary>
    public required Curve _spendIntervalOverTimeCurve, _spendAmountOverTimeCurve;

    private readonly List<GridSectionVisualBehaviour> _gridSections = [];
    private readonly ReactiveProperty<Option<IGridSectionConfig>> _currentTriggeredSection = new();
    /// <summary>
    /// The last answer of FindVisual, a miss included: Visual is null then, while the whole pair is
    /// null before the first search.
    /// </summary>
    private (IGridSectionConfig Config, GridSectionVisualBehaviour? Visual)? _recentCachedVisual;

    public ReadOnlyReactiveProperty<Option<IGridSectionConfig>> CurrentTriggeredSection => _currentTriggeredSection;

    public void SetupGridSection(IGridSectionConfig config, GridSectionState state, int spentAmount)
    {
        // A config without a visual in the scene is passed over without an error, and nothing
        // listens for the player there.
        if (FindVisual(config) is not { } visual) return;
        visual.Setup(state, new(new(_depositPointTemplate, spentAmount, config, _sharedResourceParticles, _sharedResourceParticlesAttractor)));
        // Bound to the visual's life: once it is destroyed, its trigger no longer writes to
        // _currentTriggeredSection.
        visual.IsPlayerInSpendTrigger.Subscribe(isInside => SetTriggered(config, isInside)).RegisterTo(visual.DestroyToken);
    }

    public void UnlockGridSection(IGridSectionConfig config) => FindVisual(config)?.Unlock();

    public void AppearGridSection(IGridSectionConfig config) => FindVisual(config)?.Appear();

    public void ShowGridVisualization()
    {
        foreach (var section in _gridSections) section.ShowGridVisualization();
    }

    public void HideGridVisualization()
    {
        foreach (var section in _gridSections) section.HideGridVisualization();
    }

    public void AnimateSectionSpend(IGridSectionConfig config, int particleCount, int remainingCostAfterSpend) =>
        FindVisual(config)?.AnimateSpend(particleCount, remainingCostAfterSpend);

    public void AnimateSectionToReadyToSpendState(IGridSectionConfig config) => FindVisual(config)?.AnimateToReadyToSpendState();

    public void AnimateSectionToSpendingState(IGridSectionConfig config) => FindVisual(config)?.AnimateToSpendingState();

    public void AnimateSectionToInsufficientState(IGridSectionConfig config) => FindVisual(config)?.AnimateToInsufficientState();

    public void AnimateSectionToDefaultState(IGridSectionConfig config) => FindVisual(config)?.AnimateToDefaultState();

    public TimeSpan GetSpendIntervalAfterIteration(int iterationCount) => _spendIntervalOverTimeCurve.At(iterationCount).Seconds();

    /// <summary>
    /// Halves go to the even neighbour: 2.5 on the curve gives 2 coins, 3.5 gives 4, and 0.5 gives
    /// none.
    /// </summary>
    public int GetSpendAmountAfterIteration(int iterationCount) =>
        (int)MathF.Round(_spendAmountOverTimeCurve.At(iterationCount), MidpointRounding.ToEven);

    private void SetupSections()
    {
        // Emptied first, so that a second Setup does not list a visual twice. A visual that no
        // config is set up for afterwards stays hidden.
        _gridSections.Clear();
        _gridSections.AddRange(Scenes.FindAll<GridSectionVisualBehaviour>());
        foreach (var section in _gridSections) section.Setup(GridSectionState.Hidden, default);
    }

    /// <summary>Stepping off one point must not hide that the player stands on another already.</summary>
    private void SetTriggered(IGridSectionConfig config, bool isInside)
    {
        // Stepping from A to B may report B's entry before A's exit. The value is then B already,
        // so A's exit finds another config and leaves it alone; with the exit first, the value
        // goes to nothing and then to B.
        if (isInside) _currentTriggeredSection.Value = new(config);
        else if (_currentTriggeredSection.Value.Exists(triggered => ReferenceEquals(triggered, config))) _currentTriggeredSection.Value = default;
    }

    /// <summary>While coins flow, one section is asked for over and over.</summary>
    private GridSectionVisualBehaviour? FindVisual(IGridSectionConfig config)
    {
        // Compared by reference, so another instance of the same config merely costs a new search.
        if (_recentCachedVisual is { } recent && ReferenceEquals(recent.Config, config)) return recent.Visual;
        var visual = _gridSections.Find(section => section.IsLinkedToSection(config));
        _recentCachedVisual = (config, visual);
        return visual;
    }
}
