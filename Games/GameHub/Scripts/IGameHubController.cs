namespace Quandrel.GameHub;

using Quandrel.Application.GameInitialization;

/// <summary>Runs the hub.</summary>
public interface IGameHubController : IGameController;
