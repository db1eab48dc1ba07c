/*
 * Opens homes with no, or with four, listed sections and leaves by the gate button or by Escape.
 * The display found at the start is kept, and it must be gone three seconds later.
 */
namespace Quandrel.Tests.Games.Home;

using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Xunit;

/// <summary>From home one comes to all games and places at any time.</summary>
public sealed class WayOutTests
{
    [Theory]
    [InlineData(false, "")]
    [InlineData(false, """ "garden", "yard", "house", "kitchen" """)]
    [InlineData(true, """ "garden", "yard", "house", "kitchen" """)]
    public void The_gate_leads_out_of_a_home_of_any_size(bool usesKeyboard, string sections)
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "UnlockedSectionIds": [{{sections}}] } }""");
        var keys = Scenes.Find<MainButtonsUIRoot>()!;
        var way = keys._gateButton;
        if (usesKeyboard) Input.Hands.Hold(Key.Escape);
        else Input.Hands.Press(way.Rect.ScreenRect.Centre);
        visit.Step(.1f);
        // Both are let go, whichever was used, so that no input is left held.
        Input.Hands.Lift(Key.Escape);
        Input.Hands.Release();
        visit.Step(3);
        Assert.True(keys == null, "He is still at home.");
    }
}
