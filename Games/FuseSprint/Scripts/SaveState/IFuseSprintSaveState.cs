namespace Quandrel.FuseSprint.SaveState;

using Quandrel.Utils;

/// <summary>The game's record as others see it.</summary>
public interface IFuseSprintSaveState
{
    Option<FuseSprintData> FuseSprintData { get; }
}
