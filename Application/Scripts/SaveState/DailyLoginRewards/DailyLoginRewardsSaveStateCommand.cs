namespace Quandrel.Application.SaveState.DailyLoginRewards;

/// <summary>The base of changes of the daily rewards record.</summary>
public abstract class DailyLoginRewardsSaveStateCommand : RecordSaveStateCommand<DailyLoginRewardsSaveState>
{
    protected sealed override ref DailyLoginRewardsSaveState? Member(ApplicationSaveState saveState) => ref saveState.DailyLoginRewardsSaveState;
}
