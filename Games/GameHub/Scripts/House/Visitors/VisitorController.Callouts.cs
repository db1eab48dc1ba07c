namespace Quandrel.GameHub;

using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;

/// <summary>What visitors say now and then, for everybody in the player's house to read.</summary>
public sealed partial class VisitorController
{
    /// <summary>Each is said when the dice fall below its number and not below the one before. {0} is the visitor, {1} the game.</summary>
    private static readonly (float Below, string Text)[]
        DeskCallouts = [(.05f, "{0} loves your game selection!"), (.16f, "{0} likes your house!")],
        StartCallouts = [(.05f, "{0} loves to play {1}!"), (.1f, "{0} wants to play {1} with you.")],
        PlayCallouts = [(.02f, "{0} is winning in {1}!"), (.04f, "{0} can't stop playing {1}!")],
        EndCallouts = [(.05f, "{0} had so much fun playing {1}!"), (.1f, "{0} played {2} levels of {1} in a row.")];

    private void Callout(HouseState houseState, VisitorState visitor, (float Below, string Text)[] callouts) =>
        Callout(houseState, visitor, "", callouts);

    private void Callout(HouseState houseState, VisitorState visitor, IRoomState room, (float Below, string Text)[] callouts)
    {
        foreach (var game in room.AssignedGame.CurrentValue)
            foreach (var info in gameInfoProvider.GetGameInfo(game)) Callout(houseState, visitor, info.DisplayName, callouts);
    }

    private void Callout(HouseState houseState, VisitorState visitor, string game, (float Below, string Text)[] callouts)
    {
        if (houseState.IsVisitorMode) return;
        int levels = Dice.Range(2, 6);
        float fate = Dice.Range(0f, 1f);
        foreach (var (below, text) in callouts)
        {
            if (fate >= below) continue;
            _visitorCalloutMessages.OnNext(
                string.Format(text, $"<color=#FFBB00>{visitor.DisplayName}</color>", $"<color=#88FF88>{game}</color>", levels));
            return;
        }
    }
}
