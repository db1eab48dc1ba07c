namespace Quandrel.GrillRush.SaveState;

using Quandrel.Application.GameInitialization;

/// <summary>The id under which the restaurant is stored.</summary>
public static class GrillRushGameIdConstant
{
    public static readonly GameId GAME_ID = new("GrillRush");
}
