namespace Quandrel.SplashChute.Cheats;

using Quandrel.Application.Cheats;

/// <summary>The game's part of the developers' console.</summary>
public interface ISplashChuteCheatsController : ICheatsPageController;
