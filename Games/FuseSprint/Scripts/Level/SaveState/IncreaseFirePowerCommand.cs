namespace Quandrel.FuseSprint.Levels.SaveState;

using Quandrel.FuseSprint.SaveState;

/// <summary>Every shot does more harm from now on.</summary>
public sealed class IncreaseFirePowerCommand : FuseSprintSaveStateCommand
{
    protected override void Change(FuseSprintData data) => data.BaseAttributes.DamageLevel++;
}
