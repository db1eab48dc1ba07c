/*
 * Keeps the player's experience and level in the save state and publishes them as reactive
 * properties. SetupController must finish first, since it loads the level table and publishes the
 * first status. AddExperience stores a gain and returns the steps for the bar, without touching
 * the saved level; LevelUp then takes one pending level for each call. The published status and
 * title therefore run ahead to the level that the stored experience would reach, while SavedLevel
 * and DisplayedLevel stay at the level already taken.
 */
namespace Quandrel.Application.Experience;

using Quandrel.AddressableResources;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.SaveState;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Experience is stored at once and may be enough for several levels; the saved level follows one call at a time, so that each
/// level can be celebrated.
/// </summary>
public sealed class ExperienceController(
    ISaveStateController saveStateController,
    IAddressableResourcesProvider<IPlayerLevelConfigs> playerLevelConfigsProvider,
    IExperienceAnalyticsController experienceAnalyticsController,
    IUserFunnelAnalyticsController userFunnelAnalyticsController) : IExperienceController
{
    private readonly ReactiveProperty<ExperienceStatus> _experienceStatus = new(null!);     // nobody asks before the set-up has ended
    private readonly ReactiveProperty<string> _experienceTitle = new("");
    private readonly ReactiveProperty<int> _displayedLevel = new(0);
    private Option<IPlayerLevelConfigs> _playerLevelConfigs;

    public ReadOnlyReactiveProperty<ExperienceStatus> ExperienceStatus => _experienceStatus;

    public ReadOnlyReactiveProperty<string> ExperienceTitle => _experienceTitle;

    public ReadOnlyReactiveProperty<int> DisplayedLevel => _displayedLevel;

    public int SavedLevel => saveStateController.GetCurrentExperience().Level;

    /// <summary>
    /// Reaching the requirement exactly is enough: 100 of 100 is pending. Without a table, or
    /// without an entry for the next level, nothing is pending.
    /// </summary>
    public bool HasPendingLevel
    {
        get
        {
            var saved = saveStateController.GetCurrentExperience();
            return !saved.IsMaximumLevel && RequirementFor(saved.Level + 1).Exists(requirement => saved.CurrentExperience >= requirement);
        }
    }

    public async Task SetupController(CancellationToken ct)
    {
        _playerLevelConfigs = await playerLevelConfigsProvider.Get(ct);
        // Runs only if a table was found; the properties are published in either case.
        foreach (var levels in _playerLevelConfigs)
            saveStateController.ModifyState(new SetMaximumPlayerLevel(levels.MaximumLevel), SerializationTime.NextFrame);
        PublishProperties();
    }

    public IEnumerable<ExperienceAdditionStep> AddExperience(int experienceGained, string source)
    {
        // Must be read before the save, as the steps span the difference between the two states.
        var before = CalculateStatus();
        // At the last level the gain is neither stored nor reported.
        if (before.IsMaximumLevel) return [];
        saveStateController.ModifyState(new SaveExperienceCommand(experienceGained), SerializationTime.NextFrame);
        // Without a table the gain is still stored and reported, but the bar gets no steps.
        var steps = _playerLevelConfigs.HasValue ? StepsBetween(before, CalculateStatus()) : [];
        experienceAnalyticsController.ExperienceGained(experienceGained, source);
        PublishProperties();
        return steps;
    }

    /// <summary>
    /// Returns false and changes nothing if no level is pending, so a caller can repeat it until
    /// then.
    /// </summary>
    public bool LevelUp()
    {
        if (!HasPendingLevel) return false;
        int level = SavedLevel + 1;
        userFunnelAnalyticsController.HandlePlayerLevelUp(level);
        Take(level);
        // Listeners hear of the new level before the report goes out; the later publish writes the
        // same number, which raises no second notice.
        _displayedLevel.Value = SavedLevel;
        experienceAnalyticsController.LevelUp(level);
        PublishProperties();
        return true;
    }

    /// <summary>Once the level is stored, its rewards must follow, whatever those say who listen to the save.</summary>
    private void Take(int level)
    {
        // The requirement is the price that the command subtracts. An exception is only logged if
        // the level was stored all the same; otherwise it goes up to the caller and LevelUp stops.
        try { saveStateController.ModifyState(new LevelUpCommand(RequirementFor(level).GetOrElse(0)), SerializationTime.NextFrame); }
        catch (Exception error) when (SavedLevel == level) { Log.Error(error, $"Somebody who listens for level {level}"); }
    }

    /// <summary>The bar's way: one full bar for each level passed, then what is left over, or the last level of all.</summary>
    private List<ExperienceAdditionStep> StepsBetween(ExperienceStatus before, ExperienceStatus after)
    {
        var steps = new List<ExperienceAdditionStep>();
        // With 100, 150 and 200 needed for levels 2, 3 and 4, a gain of 200 at level 1 with 90
        // gives 90 to 100, 0 to 150 and 0 to 40. Each level after the first starts from an empty
        // bar.
        for (var at = before; at.Level <= after.Level; at = WithRequirement(at.Level + 1, 0, at.ExperienceNeeded, at.IsMaximumLevel))
        {
            // Arriving at the last level adds a step with zero amounts, which the screen shows as
            // a full bar.
            if (at.Level > before.Level && at.IsMaximumLevel)
            {
                steps.Add(new() { First = steps.Count == 0, Level = at.Level, IsMaximumLevel = true });
                break;
            }

            bool isLevelUp = at.Level < after.Level;
            steps.Add(new()
            {
                First = steps.Count == 0,
                Level = at.Level,
                LevelUp = isLevelUp,
                StartingAmount = at.CurrentExperience,
                NewTotal = isLevelUp ? at.ExperienceNeeded : after.CurrentExperience,
                ExperienceNeededForNextLevel = at.ExperienceNeeded,
            });
        }

        return steps;
    }

    /// <summary>Where the player would stand with every pending level taken.</summary>
    private ExperienceStatus CalculateStatus()
    {
        var saved = saveStateController.GetCurrentExperience();
        if (!_playerLevelConfigs.HasValue) return new(saved);
        var status = WithRequirement(saved.Level, saved.CurrentExperience, 0, saved.IsMaximumLevel);
        // Each turn pays for one level: 290 at level 1 leaves 190 at level 2 and 40 at level 3, if
        // those cost 100 and 150. It ends at the latest where the table has no next level.
        while (!status.IsMaximumLevel && status.CurrentExperience >= status.ExperienceNeeded)
            status = WithRequirement(status.Level + 1, status.CurrentExperience - status.ExperienceNeeded, status.ExperienceNeeded, false);
        return status;
    }

    /// <summary>A level after which the table has none is the last.</summary>
    private ExperienceStatus WithRequirement(int level, int experience, int lastRequirement, bool isMaximum)
    {
        // Progress at a level is measured against the entry of the next one. At the end of the
        // table the previous requirement stands in, so the status keeps a figure.
        var requirement = RequirementFor(level + 1);
        return new(level, experience, requirement.GetOrElse(lastRequirement), isMaximum || !requirement.HasValue);
    }

    private Option<int> RequirementFor(int level) => _playerLevelConfigs.FlatMap(levels => levels.CalculateExperienceRequirementForLevelUp(level));

    private void PublishProperties()
    {
        // A new object each time, so listeners are told at every call, even if the numbers are
        // equal.
        _experienceStatus.Value = CalculateStatus();
        _displayedLevel.Value = SavedLevel;
        // The title belongs to the level with pending ones counted; if that level has no entry,
        // the former title stays.
        foreach (string title in _playerLevelConfigs.FlatMap(levels => levels.TitleByLevel(_experienceStatus.Value.Level)))
            _experienceTitle.Value = title;
    }
}
