namespace Quandrel.Application.SaveState;

using Quandrel.Utils;

/// <summary>One game's record in the save, whose type only the game knows.</summary>
public interface IGameSaveState
{
    Option<TISaveState> As<TSaveState, TISaveState>() where TSaveState : class, TISaveState;
}
