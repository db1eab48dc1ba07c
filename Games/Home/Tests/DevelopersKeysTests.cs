/*
 * Presses R in a running home, once alone and once with Shift held, and compares what the save
 * keeps.
 */
namespace Quandrel.Tests.Games.Home;

using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Xunit;

/// <summary>Keys with which a developer begins his visit anew.</summary>
public sealed class DevelopersKeysTests
{
    [Theory]
    [InlineData(false, 70, true)]
    [InlineData(true, 0, false)]
    public void R_begins_the_visit_anew_and_with_Shift_from_nothing(bool holdsShift, int coins, bool isHomeKept)
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": [ "garden" ] } }""", coins: 70);
        var keys = Scenes.Find<MainButtonsUIRoot>()!;
        if (holdsShift) Input.Hands.Hold(Key.LeftShift);
        Input.Hands.Hold(Key.R);
        visit.Step(.1f);
        Input.Hands.Lift(Key.R);
        Input.Hands.Lift(Key.LeftShift);
        Assert.Equal((coins, isHomeKept), (visit.Save.SoftCurrency, visit.Record.UnlockedSectionIds.Any()));
        visit.Step(3);
        // keys was found before R was pressed, so this asks whether that old object has gone. The
        // save could not tell in the first case, where its coins and sections stay as they were.
        Assert.True(keys == null, "The visit goes on.");
    }
}
