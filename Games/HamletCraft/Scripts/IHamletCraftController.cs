namespace Quandrel.HamletCraft;

using Quandrel.Application.GameInitialization;

/// <summary>Runs the game.</summary>
public interface IHamletCraftController : IGameController;
