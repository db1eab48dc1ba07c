namespace Quandrel.Application.SaveState.GameUnlocking;

using Quandrel.Utils;

/// <summary>The order in which this player unlocks games.</summary>
public interface IGameUnlockingSaveState
{
    Option<string> GameUnlockOrderKey { get; }
}
