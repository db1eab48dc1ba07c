/*
 * Plays the cheats console with simulated keys, touches and taps, then checks the save, the log
 * and the clipboard; one test reads and writes the remote value overrides without any screen.
 * xUnit makes a new instance for each test, so each starts with its own services and save. Input
 * only counts once the world is stepped, which is why Hold, Type and Tap each pair their input
 * with frames. A test that taps must first open the console with Hold(Key.Q, ...), because Tap and
 * Pages read the live console.
 */
namespace Quandrel.Tests.Application.Cheats;

using System.Numerics;
using Quandrel.Application.Cheats;
using Quandrel.Application.Cheats.Console;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.FirebaseSDK.Cheats;
using Quandrel.Application.Notifications.Cheats;
using Quandrel.Application.Pets;
using Quandrel.Application.SoftCurrency.Cheats;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Chests;
using Quandrel.Utils;
using Xunit;

public sealed class CheatsConsoleTests : IDisposable
{
    /// <summary>
    /// The later sums rest on these amounts: 5 gems and 100 make 105, 7 coins and 1000 make 1007.
    /// The double purchase starts as true so that a tap can be seen to clear it.
    /// </summary>
    private readonly ChestServices services = new(
        """{"PremiumCurrency":5,"SoftCurrency":7,"IAPSaveState":{"HasPurchasedDoublePremiumCurrency":true}}""", hasScreens: true);

    /// <summary>
    /// Searched anew at each read, so null means that the console is closed at this moment.
    /// </summary>
    private CheatsUI? Console => services.World.Scenes.Find<CheatsUI>(false);

    private IReadOnlyList<string> Pages => Console!._cheatPagesDropdown.Options;

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Sixty frames of holding must count as one press. If each frame counted, the console would
    /// open and close in turns and the end state would hang on the number of frames.
    /// </summary>
    [Fact]
    public void A_held_key_opens_the_console_once_and_the_next_press_closes_it()
    {
        Hold(Key.Q, 60);
        Assert.NotNull(Console);
        Hold(Key.Q, 60);
        Assert.Null(Console);
    }

    /// <summary>
    /// On a view of 540 by 960 the third row is a thirtieth of each side, 540 / 30 = 18 and 960 /
    /// 30 = 32, and must already miss; 15 and 30 lie just inside.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(15, 30, true)]
    [InlineData(18, 32, false)]
    [InlineData(270, 480, false)]
    public void A_touch_opens_it_in_the_lower_left_corner_only(float x, float y, bool opens)
    {
        GameView.Resize(540, 960);
        Input.Hands.Press(new Vector2(x, y));
        services.World.Step(10);
        Input.Hands.Release();
        services.World.Step(2);
        Assert.Equal(opens, Console != null);
    }

    [Fact]
    public void It_lists_the_pages_that_somebody_fills_the_preferred_one_first()
    {
        var cheats = services.Get<ICheatsController>();
        cheats.SetPreferredCheatsPageUI(typeof(SoftCurrencyCheatsPageUI));
        // With its controller gone nobody fills the log page, so "Log" must be missing from the
        // list although nothing else about it changed.
        cheats.UnRegisterCheatsPageController(services.Get<ConsoleCheatsController>());
        Hold(Key.Q, 2);
        Assert.Equal("Coins", Pages[0]);
        Assert.Contains("Gems", Pages);
        Assert.DoesNotContain("Log", Pages);
        // Inactive objects are counted too, so this shows that the other pages are not built until
        // they are chosen.
        Assert.IsType<SoftCurrencyCheatsPageUI>(Assert.Single(services.World.Scenes.FindAll<CheatsPageUI>(includeInactive: true)));
    }

    [Fact]
    public void What_a_page_gives_is_the_players()
    {
        Hold(Key.Q, 2);
        Tap("Gems", "+100");
        Assert.Equal(105, services.Save.PremiumCurrency);
        // The save began with the doubling on, so this one tap turns it off; the second button
        // then empties the 105 gems.
        Tap("Gems", "Double the next pack", "Take all gems");
        Assert.Equal(0, services.Save.PremiumCurrency);
        Assert.False(services.Save.IAPSaveState.Exists(static record => record.HasPurchasedDoublePremiumCurrency));
        // The key is held for 30 frames but pays once: 7 + 1000 = 1007.
        Hold(Key.D1, 30);
        Assert.Equal(1007, services.Save.SoftCurrency);

        Tap("Chests", "A chest to decide on at the next start");
        Assert.Equal("default", Assert.Single(services.Save.RewardChests).ConfigType);

        Tap("Items", "Field");
        Type(" 3");
        // With "3" in the field this is 3 + 3 - 3 = 3. The blanks typed around the amount here and
        // the name below must not matter.
        Tap(null, "Give", "Give", "Take");
        Assert.Equal(3, Assert.Single(services.Save.InventoryItems).Amount);

        Tap("Pets", "Field");
        Type(" Cat ");
        Tap(null, "Give");
        Assert.Equal(new PetId("Cat"), Assert.Single(services.Get<IPetsController>().Pets).Key);

        Tap("Notifications", "One in ten seconds");
        Assert.Contains("Reminder ", Scenes.Find<NotificationsCheatsPageUI>()!._scheduleLog.Text);
        Assert.Equal(0, services.World.Log.Errors);
    }

    /// <summary>Whoever reads a remote value gets this computer's own, until it is taken back.</summary>
    [Fact]
    public void Own_values_come_before_remote_ones()
    {
        var config = services.Get<IRemoteConfigController>();
        var own = services.Get<FirebaseSDKCheatsOverrides>();
        own.SetValue("flag", new(default, default, new(false)));
        // Only the text is given here, yet the false from the call before is still read below: an
        // empty option leaves that part of the value as it was. RemoveValue takes both parts away.
        own.SetValue("flag", new(new("text"), default, default));
        own.SetValue("number", new(default, new(2.5), default));
        Assert.True(
            config.GetBooleanValue("flag", false).Is(false) && config.GetStringValue("flag", false).Is("text")
                && config.GetDoubleValue("number", false).Is(2.5));
        Assert.Equal(["flag", "number"], own.GetAllKeys());
        own.RemoveValue("flag");
        Assert.False(config.GetBooleanValue("flag", false).HasValue || config.GetStringValue("flag", false).HasValue);
    }

    /// <summary>A comma is no point here, and what has no end cannot be kept.</summary>
    [Theory]
    [InlineData("7", 2.57)]
    [InlineData(",7", 2.5)]
    [InlineData("e999", 2.5)]
    public void A_number_that_cannot_be_read_leaves_the_old_one(string typed, double expected)
    {
        var own = services.Get<FirebaseSDKCheatsOverrides>();
        // Typing adds to the number already in the field: "7" makes 2.57, ",7" makes 2.5,7, which
        // is refused, and "e999" makes 2.5e999, which is too large for a double.
        own.SetValue("number", new(default, new(2.5), default));
        Hold(Key.Q, 2);
        Tap("Remote config", "Edit", "Field");
        Type(typed);
        Tap(null, "Save");
        Assert.True(own.GetDoubleValue("number").Is(expected));
        Assert.Equal(0, services.World.Log.Errors);
    }

    [Fact]
    public void The_log_keeps_the_latest_thousand_messages_and_can_be_copied()
    {
        for (int i = 0; i < 1100; i++) Log.Info($"message {i}");
        Log.Error(new InvalidDataException("ring"), "tower");
        services.World.Step();
        Hold(Key.Q, 2);
        Tap("Log", "Copy");
        string[] lines = Clipboard.Current.Text.Split(".$" + Environment.NewLine);
        // Messages 0 to 99 have dropped out; 100 to 1099 are a thousand parts and the error is the
        // last, which makes 1001.
        Assert.Equal((1001, "message 100"), (lines.Length, lines[0]));
        Assert.StartsWith("tower: InvalidDataException: ring.$System.IO.InvalidDataException: ring", lines[^1]);
    }

    /// <summary>
    /// The frames after the release let the next Hold count as a new press.
    /// </summary>
    private void Hold(Key key, int frames)
    {
        Input.Hands.Hold(key);
        services.World.Step(frames);
        Input.Hands.Lift(key);
        services.World.Step(3);
    }

    /// <summary>
    /// The letters all arrive before the next frame; Enter then ends the entry.
    /// </summary>
    private void Type(string text)
    {
        foreach (char letter in text) Input.Hands.Type(letter);
        services.World.Step(2);
        Hold(Key.Enter, 1);
    }

    /// <summary>
    /// A null page stays on the current one, so that text typed there is kept for the next button.
    /// After a change of page two frames pass before the first tap.
    /// </summary>
    private void Tap(string? page, params string[] buttons)
    {
        if (page is not null) Console!._cheatPagesDropdown.Value = Pages.ToList().IndexOf(page);
        services.World.Step(2);
        foreach (string button in buttons) services.Tap(button);
    }
}
