namespace Quandrel.TitanDash.Cheats;

/// <summary>The game's part of the developers' console.</summary>
public interface ITitanDashCheatController;
