namespace Quandrel.FuseSprint.Levels.SaveState;

using Quandrel.FuseSprint.SaveState;

/// <summary>All shoot faster from now on.</summary>
public sealed class IncreaseFireRateCommand : FuseSprintSaveStateCommand
{
    protected override void Change(FuseSprintData data) => data.BaseAttributes.FireRateLevel++;
}
