namespace Quandrel.TimberFell;

using Quandrel.Application.GameInitialization;

/// <summary>The running game.</summary>
public interface ITimberFellController : IGameController
{
    /// <summary>Loads the level in play anew, as it is stored.</summary>
    void RequestRestart();
}
