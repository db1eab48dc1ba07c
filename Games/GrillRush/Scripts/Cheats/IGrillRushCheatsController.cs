namespace Quandrel.GrillRush.Cheats;

/// <summary>Names what fills the console's page for this game.</summary>
public interface IGrillRushCheatsController;
