namespace Quandrel.FuseSprint;

using Quandrel.FuseSprint.SaveState;

/// <summary>The game is entered: from now on there is a record to read.</summary>
public sealed class EnsureInitializedFuseSprintSaveStateCommand : FuseSprintSaveStateCommand
{
    protected override void Change(FuseSprintData data) { }
}
