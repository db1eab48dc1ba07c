/*
 * Plays through the house of the hub as its owner would and checks what he sees, what he pays and
 * what is stored. A test writes a record with Save or Newcomer, opens a Visit with it and hands
 * Play a script, in which Owner.Enter comes before anything else in the house. Afterwards it reads
 * the balance from visit.Save or the stored text from Close. A few checks look at the scene
 * itself, at places on the screen or at the list of games.
 */
namespace Quandrel.Tests.Games.GameHub;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.SoftCurrency;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.GameHub;
using Quandrel.GameHub.Content;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Xunit;

public sealed class HouseTests
{
    /// <summary>
    /// Save writes this balance. Tests that need another replace the text of the whole entry, so
    /// the figure and its spelling in Save have to agree with what they look for.
    /// </summary>
    private const int Coins = 5000;

    /// <summary>
    /// Rooms are counted from zero. Its price is what the tests on Pad expect to be paid, and its
    /// level is the one Save gives the owner.
    /// </summary>
    private static readonly IRoomConfig ThirdRoom = HubConfigs.House().Rooms[2];

    /// <summary>
    /// Two rooms that are built but have no game, so the room with index 2 is the next to be
    /// bought. One test puts a game in both by replacing the null.
    /// </summary>
    private const string TwoRooms =
        """{"Index":0,"IsUnlocked":true,"AssignedGame":null,"UnlockEndTime":"2020-01-05T09:00:00Z","UnlockDuration":"00:00:06"},{"Index":1,"IsUnlocked":true,"AssignedGame":null,"UnlockEndTime":"2020-01-05T09:00:00Z","UnlockDuration":"00:00:08"}""";

    /// <summary>
    /// Where the third room is bought: the second row on the right, behind the room with index 0.
    /// </summary>
    private static Vector3 Pad => DollHouse.Cell(1, 1);

    /// <summary>
    /// Coins that have left for the pad must come back when he goes, and touching it several times
    /// must not add up to more than one price.
    /// </summary>
    [Fact]
    public void Whoever_turns_away_from_a_pad_keeps_his_coins_and_pays_the_price_once_when_he_returns()
    {
        using var visit = new Visit(Save(TwoRooms));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, Pad, .9f);
            await player.Rest(.5);
            // Only X changes, so he steps sideways off the pad into the middle of the house.
            await Owner.Go(player, Pad with { X = 0 });
            await player.Rest(2);
        });
        // Two seconds after he left, the balance has to be whole again: 5000, as at the start.
        Assert.Equal(Coins, visit.Save.SoftCurrency);

        visit.Play(static async player =>
        {
            // Three short touches begin to pay and break off again; the long stay after them is
            // the one that buys.
            for (int i = 0; i < 3; i++)
            {
                await Owner.Go(player, Pad, .9f);
                await player.Rest(.3);
                await Owner.Go(player, Pad with { X = 0 });
            }

            await Owner.Go(player, Pad);
            await player.Rest(5);
        });
        Assert.Equal(Coins - ThirdRoom.UnlockCost, visit.Save.SoftCurrency);
        // The record began with the indices 0 and 1 only, so index 2 in the stored text proves the
        // purchase.
        Assert.Contains("\"Index\":2", visit.Close());
    }

    /// <summary>
    /// The window is closed .4 seconds after he reached the pad, in the middle of the payment.
    /// </summary>
    [Fact]
    public void Closing_the_window_while_coins_fly_loses_none()
    {
        using var visit = new Visit(Save(TwoRooms));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, Pad, .9f);
            await player.Rest(.4);
        });
        // Whether the room was bought by then is left open. The balance and the room are read from
        // the same text and must agree: with index 2 stored it is 5000 less the price, otherwise
        // the full 5000.
        string stored = visit.Close();
        Assert.Contains(
            $"\"SoftCurrency\":{(stored.Contains("\"Index\":2", StringComparison.Ordinal) ? Coins - ThirdRoom.UnlockCost : Coins)}", stored);
    }

    /// <summary>What is bought in the window would have taken them along; too few of them wait on the pad.</summary>
    [Theory]
    [InlineData(Coins)]
    [InlineData(5)]
    public void Coins_on_a_pad_go_back_when_a_window_opens(int coins)
    {
        // The first case replaces 5000 by itself and could pay the whole price; the second leaves
        // 5 coins, which stay on the pad without buying anything.
        using var visit = new Visit(Save(TwoRooms).Replace($"\"SoftCurrency\":{Coins}", $"\"SoftCurrency\":{coins}"));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, Pad, .9f);
            await player.Rest(1);
            // The task is not awaited, since the script has to go on while the popup is open.
            visit.Get<IPlayerInfoPopupController>().ShowUI(default).Forget();
            await player.Rest(5);
            // The live amount is checked within the script, and the saved one after it, so a
            // difference between the two would show as well.
            Assert.Equal(coins, visit.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue);
        });
        Assert.Equal(coins, visit.Save.SoftCurrency);
    }

    /// <summary>
    /// One case buys the second room first, the other has it already. Both must end with 10 coins:
    /// the first starts with 160 and pays 150, the second starts with 10 and pays nothing.
    /// </summary>
    [Theory]
    [InlineData("", 160)]
    [InlineData("""{"Index":1,"IsUnlocked":true,"UnlockEndTime":"2020-01-05T09:00:00Z","UnlockDuration":"00:00:08"}""", 10)]
    public void Whoever_starts_with_the_second_room_can_play_there(string rooms, int coins)
    {
        using var visit = new Visit(Newcomer(rooms, coins));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            if (rooms.Length == 0)
            {
                // The cell at -1 is the left side of the front row, where the second room stands.
                await Owner.Go(player, DollHouse.Cell(-1, 0));
                await player.See("Build!", 20);
            }

            await Owner.Learn(player, static () => Sight.Find("Hold: your ball falls!") is not null, "the game");
        });
        Assert.Equal(10, visit.Save.SoftCurrency);
    }

    /// <summary>Two guides pulled at him: the house sent him into the game, and the game home, before he had touched the ball.</summary>
    [Fact]
    public void Whoever_is_sent_into_a_game_plays_there_before_he_is_called_home()
    {
        // The owner has 400 coins and the cheapest expansion costs 25, so home has a reason to
        // call him from the start. The room has its game already, and the lesson can lead straight
        // into it.
        const string save = """
            {"SessionCount":2,"SoftCurrency":400,"PriceOfCheapestExpansion":25,"UnlockedGames":["PileDelve"],
            "FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessGames":true},
            "GameSaveStates":{"gamehub":{"Rooms":[{"Index":0,"IsUnlocked":true,"AssignedGame":"PileDelve"}]}}}
            """;
        using var visit = new Visit(save);
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Learn(player, static () => Delver.HasBegun, "the game");
            // The call home is looked for only after a game is won and closed with Continue, which
            // is the order the test is about.
            await Delver.Win(player);
            await player.Press("Continue");
            await player.See("New land waits at home!", 20);
        });
        visit.Close();
    }

    /// <summary>
    /// With six games unlocked the list is long, and the words must still find a place over it.
    /// </summary>
    [Fact]
    public void A_lesson_speaks_above_all_the_games_it_lets_one_choose_from()
    {
        using var visit = new Visit("""
            {"SessionCount":2,"UnlockedGames":["PileDelve","TimberFell","GrillRush","TitanDash","BargeBrawl","SquadDrop"],"GameSaveStates":{"gamehub":
            {"Rooms":[{"Index":0,"IsUnlocked":true,"UnlockEndTime":"2020-01-05T09:00:00Z","UnlockDuration":"00:00:06"}]}}}
            """);
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Learn(player, static () => Sight.Find("First this one, later any!") is not null, "the choice");
            await player.Rest(1);
            Assert.Equal(6, Scenes.FindAll<GameSelectionUIItemBehaviour>().Count);
            var games = (RectTransform)Scenes.Find<GameSelectionUIRoot>()!._itemContainer.Transform;
            // Screen heights grow upwards: the words have to lie between the upper edge of the
            // list and the upper edge of the view.
            Assert.InRange(((RectTransform)Sight.Find("First this one, later any!")!.Transform).ScreenRect.Y, games.ScreenRect.Top, GameView.Size.Y);
        });
        visit.Close();
    }

    /// <summary>
    /// While the lesson points at the game's button, Trash is out of sight but Back still works,
    /// and leaving in the middle keeps the game in the room.
    /// </summary>
    [Fact]
    public void The_way_out_stays_open_while_a_lesson_points_at_a_room()
    {
        using var visit = new Visit("""
            {"SessionCount":2,"UnlockedGames":["PileDelve","GrillRush"],"GameSaveStates":{"gamehub":{"Rooms":[{"Index":0,"IsUnlocked":true}]}}}
            """);
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Learn(player, static () => Sight.FindButton("Play!") is not null, "its game");
            await player.See("Try it out!", 10);
            Assert.Null(Sight.FindButton("Trash"));
            await player.Press("Back");
            await player.See("Choose a game");
        });
        Assert.Contains("\"AssignedGame\":\"PileDelve\"", visit.Close());
    }

    [Fact]
    public void The_lesson_lets_go_of_whoever_has_no_game_left_for_the_room_it_is_about()
    {
        // The only unlocked game is in the second room, so the first one has nothing to choose
        // from. The lesson must then end when the choice is closed and not send him back to it.
        const string both = """{"Index":0,"IsUnlocked":true},{"Index":1,"IsUnlocked":true,"AssignedGame":"PileDelve"}""";
        using var visit = new Visit(Newcomer(both, 0));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Learn(player, static () => Sight.FindButton("Add a game") is not null, "the first room", game: null);
            await player.Press("Add a game");
            await player.Press("Cross");
            await player.See("VISIT ANOTHER PLAYER", 5);        // the second room has its game: nobody is sent there
        });
    }

    [Fact]
    public void A_price_turns_red_under_whoever_cannot_pay_it_until_he_leaves()
    {
        using var visit = new Visit(Newcomer("", 30));
        // Looks the label up anew at each call, by either of two figures, and reads its colour. If
        // no label had one of these texts, the call would fail.
        static Rgba Price() => Scenes.FindAll<Label>().Find(static label => label.Text is "70" or "100")!.TextColour;
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            // The colour before he steps on the pad is the measure for both checks, so the test
            // needs no colour of its own.
            var usual = Price();
            await Owner.Go(player, DollHouse.Cell(1, 0));
            await player.Rest(3);
            Assert.NotEqual(usual, Price());
            await Owner.Go(player, DollHouse.Cell(0, 0));
            await player.Rest(1);
            Assert.Equal(usual, Price());
        });
        // What he could not pay with has to be his again in the end.
        Assert.Equal(30, visit.Save.SoftCurrency);
    }

    /// <summary>The camera flew behind the end of the house, and he looked at a price that he had long known.</summary>
    [Fact]
    public void A_new_level_shows_no_pad_to_which_there_is_no_way_yet()
    {
        // The owner is put one level below what the fifth room asks for, so the experience added
        // below lifts him to it. The third room is not built yet, and the way to the fifth is
        // still closed.
        var fifth = HubConfigs.House().Rooms[4];
        using var visit = new Visit(Save(TwoRooms).Replace($"\"Level\":{ThirdRoom.RequiredPlayerLevel}", $"\"Level\":{fifth.RequiredPlayerLevel - 1}"));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            visit.Get<IExperienceController>().AddExperience(150, "test");
            await player.Press("Shop");
            await player.Press("Cross");
            await player.Press("Continue");
            // Looks ten times a second for four seconds, since the camera could fly off at any
            // moment after the message is closed.
            for (double end = Clock.Time + 4; Clock.Time < end; await player.Rest(.1))
                Assert.False(Scenes.FindAll<VirtualCamera>().Exists(static camera => camera.IsLive && camera.Object.Name == "Pad Camera"));
            // Standing on the pad of the third room buys it, as 5000 coins are enough; only then
            // may the price of the fifth come into sight.
            await Owner.Go(player, Pad);
            await player.See($"{fifth.UnlockCost}", 10);
        });
    }

    /// <summary>He landed on the next pad, which took all his coins behind a dark screen.</summary>
    /// <summary>From the far corner he hopped over the wall onto the next pad, which took his last coins.</summary>
    [Theory]
    [InlineData(.6f, 1)]
    [InlineData(1.3f, .9f)]
    [InlineData(1.3f, 1.3f)]
    [InlineData(-1.2f, 1.3f)]
    public void Whoever_stands_where_furniture_comes_hops_into_the_hall_and_not_over_the_wall(float x, float z)
    {
        // He stands at four places of the first plot, given from the middle of its cell, and
        // builds the room around himself.
        using var visit = new Visit(Newcomer("", 400));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, DollHouse.Cell(1, 0) + new Vector3(x, 0, z), .2f);
            await player.Press("Build!");
            await player.Rest(2);
            // The front row ends at RoomSize, where the next one begins. Whoever was thrown over
            // the wall would have a greater Z, and whoever fell off the terrace a smaller one than
            // its edge.
            Assert.InRange(Scenes.FindTagged("Player")!.Transform.Position.Z, -DollHouse.TerraceDeep, DollHouse.RoomSize);
        });
        // Exactly one price may be gone; a landing on the next pad would have taken more of the
        // 400.
        Assert.Equal(400 - HubConfigs.House().Rooms[0].UnlockCost, visit.Save.SoftCurrency);
    }

    /// <summary>They walked about, and nobody told them to go and earn.</summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(100, false)]
    public void Whoever_cannot_pay_a_first_room_is_shown_the_way_to_coins(int coins, bool isShown)
    {
        // With 100 coins the first room can be paid and no hint may come; with 30 it cannot.
        using var visit = new Visit(Newcomer("", coins));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, new(0, 0, -1));
            await player.Rest(5);
            // The words and the finger on the Back button belong together, so both are checked
            // against the same expectation.
            Assert.Equal(isShown, Sight.Find("Play for coins!") is not null);
            Assert.Equal(isShown, Scenes.FindObject("Back")!.Find("Finger")!.IsActive);
        });
    }

    /// <summary>He had collected what his guests paid, and asked for ten seconds what to do now.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(30, false)]
    public void Who_stands_about_while_the_third_room_is_too_dear_is_shown_the_way_to_coins(int paid, bool isShown)
    {
        // Both rooms get a game, the balance falls to 88, and the guests' bank is written in
        // before the rooms. With nothing in the bank he is sent for coins; with 30 waiting there
        // he still has something to collect.
        using var visit = new Visit(Save(TwoRooms.Replace("null", "\"piledelve\"")).Replace($"\"SoftCurrency\":{Coins}", "\"SoftCurrency\":88")
            .Replace("\"Rooms\"", $"\"VisitorBankStack\":{paid},\"Rooms\""));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, new(-1, 0, -2));
            // The hint must not come at once, only after he has stood about for a while; walking
            // on takes it away again.
            Assert.Null(Sight.Find("Play for coins!"));
            await player.Rest(6);
            Assert.Equal(isShown, Sight.Find("Play for coins!") is not null);
            await Owner.Go(player, new(-.4f, 0, -3.4f));
            Assert.Null(Sight.Find("Play for coins!"));
        });
    }

    /// <summary>The words that stay until he has coins hung over the very place where he walks.</summary>
    [Fact]
    public void Words_that_stay_never_hide_the_owner()
    {
        // Without a coin the words have no reason to go, so only his place can make them fade.
        using var visit = new Visit(Newcomer("", 0));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await player.Rest(4);
            var words = Sight.Find("Guests pay to play here!\nWin coins for a room!")!;
            // The fading is done by the group on the canvas around the words, so its alpha is read
            // and not the label's colour.
            var shown = words.GetInParents<Canvas>()!.Object.Require<CanvasGroup>();
            Assert.Equal(1, shown.Alpha, .05f);
            await Owner.Go(player, new(1, 0, -.7f), .3f);
            await player.Rest(1);
            // The words are still there but see-through: alpha has gone from 1 to 0, each within
            // .05.
            Assert.Equal(0, shown.Alpha, .05f);
        });
    }

    /// <summary>Two hands tapped and two texts lay on each other, for whoever had spent his coins on the room.</summary>
    [Fact]
    public void While_a_lesson_speaks_no_other_hint_does()
    {
        // With 12 coins he is also too poor for a room, so the hint to play for coins would have
        // its own reason to appear.
        using var visit = new Visit(Newcomer("""{"Index":0,"IsUnlocked":true,"AssignedGame":"PileDelve"}""", 12));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Learn(player, static () => Sight.FindButton("Play!") is not null, "its game");
            await player.See("Try it out!", 10);
            // Five seconds are enough to bring up that hint when no lesson is running, as the test
            // with 30 coins shows; an earlier look would prove nothing.
            await player.Rest(5);
            Assert.Null(Sight.Find("Play for coins!"));
            // Hidden fingers stay in the scene, so only the visible ones are counted.
            Assert.Equal(1, Scenes.FindAll<TappingFinger>().Count(static finger => Sight.IsVisible(finger.Object)));
        });
    }

    /// <summary>Owners of a single room waited for minutes; one stood where guests would pay, and his head hid the words.</summary>
    [Theory]
    [InlineData(Coins, 0)]
    [InlineData(129, 1.35f)]
    public void Who_waits_for_guests_with_one_room_learns_what_brings_them(int coins, float x)
    {
        const string room = """{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"}""";
        // The words must come to the rich as well as to whoever has 129 coins, in the middle of
        // the house and at its side.
        using var visit = new Visit(Save(room).Replace($"\"SoftCurrency\":{Coins}", $"\"SoftCurrency\":{coins}"));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, new(x, 0, -1.2f), .5f);
            await player.See("Guests come as soon as\nyou have two rooms!", 5);
        });
    }

    /// <summary>The list of games called somebody with one room back to guests who don't come yet, and he stood there without a coin.</summary>
    [Theory]
    [InlineData("""{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"}""", false)]
    [InlineData("""{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"},{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"}""", false)]
    [InlineData("""{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"},{"Index":1,"IsUnlocked":true}""", true)]
    public void Only_who_has_two_rooms_is_called_back_to_his_guests(string rooms, bool isCalled)
    {
        // The second phase is marked as not seen yet, because the call back to the guests is part
        // of it. Of the three records the second names index 0 twice, which counts as one room; in
        // the third the other room has no game and counts all the same.
        using var visit = new Visit(Save(rooms).Replace("\"HasSeenGameHubSecondPhase\":true", "\"HasSeenGameHubSecondPhase\":false")
            .Replace($"\"SoftCurrency\":{Coins}", "\"SoftCurrency\":129"));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            // He plays in his own room and leaves the game by its home button, which leads to the
            // list of games and not back into the house.
            await Owner.Go(player, DollHouse.Cell(1, 0), 1.2f);
            await player.Press("Play!");
            await player.See("Hold: your ball falls!", 20);
            await player.Press("Return Home Button");
            await player.See("Choose a game");
            Assert.Equal(isCalled, Sight.Find("Back to your guests!") is not null);
        });
    }

    /// <summary>Somebody had built two rooms on one side: among his guests he was told that none would come, and was sent away for coins.</summary>
    [Fact]
    public void Any_two_rooms_bring_guests()
    {
        // Indices 0 and 2 lie behind each other on the right side, and the left one is empty. With
        // 5 coins he would also be sent to earn some, were it not for his guests.
        const string rooms = """{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"},{"Index":2,"IsUnlocked":true,"AssignedGame":"timberfell"}""";
        using var visit = new Visit(Save(rooms).Replace($"\"SoftCurrency\":{Coins}", "\"SoftCurrency\":5"));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await player.Rest(1);
            // Near this place an owner of one room is told what brings guests, so the words would
            // show here if the rooms were counted wrongly.
            await Owner.Go(player, new(1.35f, 0, -1));
            await player.Rest(4);
            Assert.Null(Sight.Find("Guests come as soon as\nyou have two rooms!"));
            Assert.Null(Sight.Find("Play for coins!"));
        });
    }

    /// <summary>He went to play with his guests, and the picture showed one corner and the halves of two people.</summary>
    [Fact]
    public void Whoever_plays_in_a_room_sees_the_house_from_wall_to_wall()
    {
        // The inner side of the outer wall: half the width of the house less the thickness of the
        // wall. It is looked at from the height of a face.
        const float faces = 1, wall = DollHouse.HouseWide / 2 - DollHouse.Thick;
        const string rooms = """{"Index":0,"IsUnlocked":true,"AssignedGame":"piledelve"},{"Index":1,"IsUnlocked":true,"AssignedGame":"timberfell"}""";
        using var visit = new Visit(Save(rooms));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            // Right and left are both tried, since the view of one room could leave out the wall
            // behind the other.
            foreach (int side in (int[])[1, -1])
            {
                await Owner.Go(player, DollHouse.Cell(side, 0), 1.5f);
                // The Trash button shows that he has arrived in his room; the rest after it gives
                // the view time to come to a stop.
                await player.See("Trash");
                await player.Rest(2);
                // Both walls, halfway into the front row, must fall between the left and the right
                // edge of the picture.
                foreach (float x in (float[])[-wall, wall])
                    Assert.InRange(Stage.Current.CurvedScreenPoint(new(x, faces, DollHouse.RoomSize / 2)).X, 0, GameView.Width);
            }
        });
    }

    /// <summary>The cook of the room in front stood before him, and one saw a hat where he was.</summary>
    [Fact]
    public void Whoever_plays_in_a_back_room_is_seen_past_who_runs_the_one_before_it()
    {
        // How far to the side a host has to stand so that he does not cover the owner.
        const float heads = .85f;
        // The third room lies behind the first, whose host is the one who could be in the way.
        const string rooms = """
            {"Index":0,"IsUnlocked":true,"AssignedGame":"GrillRush"},{"Index":1,"IsUnlocked":true,"AssignedGame":"TimberFell"},
            {"Index":2,"IsUnlocked":true,"AssignedGame":"PileDelve"}
            """;
        using var visit = new Visit(Save(rooms));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, DollHouse.Cell(1, 1) + new Vector3(-.65f, 0, -1.1f), .2f);       // before his game
            await player.See("Trash");
            await player.Rest(1);
            var owner = Scenes.FindTagged("Player")!.Transform.Position;
            // Only hosts with a smaller Z stand before the owner; those beside or behind him hide
            // nothing. The distance is measured sideways: a host at .5 from him would fail, one at
            // .9 would pass.
            foreach (var room in Scenes.FindAll<RoomContent>())
                if (room.Object.FindDeep("Host")!.Transform.Position is var host && host.Z < owner.Z) Assert.True(MathF.Abs(host.X - owner.X) > heads);
        });
    }

    /// <summary>Somebody stood there with his coins, nothing happened, and he took it for broken.</summary>
    [Fact]
    public void A_pad_that_takes_nothing_before_the_first_chest_is_opened_says_so()
    {
        // One chest is given and not opened, and no room is built. The 262 coins would pay for the
        // first room, so the pad refuses because of the chest and not because of the price.
        const string chest = """
            {"SessionCount":2,"SoftCurrency":262,"UnlockedGames":["PileDelve"],"ChestUnlocks":{"TutorialChestsGiven":1,
            "ChestUnlockSlots":[{"Data":{"Guid":"AAAAAAAAAAAAAAAAAAAAAQ==","Config":"tutorial"} }]} }
            """;
        using var visit = new Visit(chest);
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await player.See("GO TO THE CHEST");
            await player.Rest(3);
            // The second text is looked for only if the first is missing, so null means that
            // neither is there before he goes to the pad.
            Assert.Null(Sight.Find("First to your chest!") ?? Sight.Find("Put games in two rooms:\nguests pay to play them!"));
            await Owner.Go(player, DollHouse.Cell(1, 0));
            await player.See("First to your chest!", 3);
            // Follows the lesson to its step about the first room; from then on the same pad takes
            // his coins.
            await Owner.Learn(player, static () => Sight.Find("UNLOCK YOUR FIRST GAME ROOM") is not null, "the first room", game: null);
            await Owner.Go(player, DollHouse.Cell(1, 0));
            await player.See("Build!", 20);
        });
    }

    /// <summary>The pad takes no coins that come while he stands on it, but it doesn't ask for more of them either.</summary>
    [Fact]
    public void Whoever_gets_enough_coins_on_the_pad_is_told_how_to_go_on()
    {
        using var visit = new Visit(Newcomer("", 30));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, DollHouse.Cell(1, 0));
            await player.See("Games bring coins!", 5);
            // The coins come while he is standing on the pad, and the listeners are told of it, so
            // the words there can change without a step of his.
            visit.Get<ISoftCurrencyController>().AddSoftCurrency(600, updateReactiveProperties: true);
            await player.See("Step off and on again!", 5);
            Assert.Null(Sight.Find("Games bring coins!"));
            // He has to leave the pad and return before it takes the new coins.
            await Owner.Go(player, DollHouse.Cell(0, 0));
            await Owner.Go(player, DollHouse.Cell(1, 0));
            await player.See("Build!", 20);
        });
        // The 30 he had and the 600 he was given, less one price: nothing was paid twice by
        // stepping on again.
        Assert.Equal(630 - HubConfigs.House().Rooms[0].UnlockCost, visit.Save.SoftCurrency);
    }

    /// <summary>From the far end of the plot he looked at its price from behind, and nobody saw his face.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_price_hangs_over_whoever_pays_it_wherever_he_stands(int side)
    {
        // The height of his head over his feet, and half the height of the sign.
        const float crown = 1.5f, halfSign = .38f;
        // The right plot is for sale in an empty house, the left one after the first room is
        // built, so each side needs its own record.
        using var visit = new Visit(Save(side > 0 ? "" : """{"Index":0,"IsUnlocked":true,"AssignedGame":"PileDelve"}"""));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            // The far end of the plot, moved a little towards the middle of the house: for the
            // right side .4 less in X, for the left .4 more.
            await Owner.Go(player, DollHouse.Cell(side, 0) + new Vector3(-.4f * side, 0, .9f), .2f);
            // More than one price can be active, so the one nearest to this plot is taken.
            var price = Scenes.FindAll<WorldPanel>().Where(static panel => panel.Object.Name == "Price" && panel.Object.IsActive)
                .MinBy(panel => Vector3.Distance(panel.Transform.Position, DollHouse.Cell(side, 0)))!.Transform;
            var head = Scenes.FindTagged("Player")!.Transform.Position + crown * Vector3.UnitY;
            // Half a sign down from its centre, along the camera's own up, gives the lower edge as
            // it is seen. The head must be in the picture and not higher than that edge.
            var edge = Stage.Current.CurvedScreenPoint(price.Position - halfSign * Stage.Current.Camera.Up);
            Assert.InRange(Stage.Current.CurvedScreenPoint(head).Y, 0, edge.Y);
        });
    }

    /// <summary>Sent into a room to play what he had at home, he wondered who gained by it.</summary>
    [Theory]
    [InlineData(1, "Try a new game!")]
    [InlineData(9, "Just look around!")]
    public void A_visit_promises_what_a_friend_has_and_leads_back_home_first(int level, string promise)
    {
        // The owner's level decides what the visit promises: at level 1 a new game to try, at
        // level 9 only a look around.
        using var visit = new Visit(Save(TwoRooms).Replace($"\"Level\":{ThirdRoom.RequiredPlayerLevel}", $"\"Level\":{level}"));
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            await Owner.GoAndSee(player, new(-2.8f, 0, -4.2f), "Visit a friend");
            await player.Press("Visit");
            await player.See("Heart", 20);
            await player.See(promise);
            await player.Press("Back");
            // The first Back ends the visit in his own house and must not skip it; only the second
            // leads out to the games.
            await player.See("Friends", 20);
            Assert.Null(Sight.Find("Choose a game"));
            await player.Press("Back");
            await player.See("Choose a game");
        });
        visit.Close();
    }

    /// <summary>A room that was a workshop before is none for a game of diving, and a game that no furniture was made for shows its
    /// picture.</summary>
    [Theory]
    [InlineData("PileDelve", "Rings")]
    [InlineData(null, "Machine")]
    public void Each_game_finds_a_room_that_suits_it(string? game, string furniture)
    {
        // The expected picture is the game's own name if it has no furniture, and null if it has
        // some.
        string? picture = game is null ? FindGameWithoutFurniture() : null;
        game ??= picture;
        using var visit = new Visit(Save($$"""{"Index":0,"IsUnlocked":true,"AssignedGame":"{{game}}"}"""));
        visit.Play(Owner.Enter);
        var room = Scenes.Find<RoomContent>()!;
        var things = room.Object.FindDeep(furniture);
        Assert.NotNull(things);
        // Where there is no screen the whole chain gives null, which is right for a game with
        // furniture. Otherwise the icon has to bear the name of the game, in large or small
        // letters.
        Assert.Equal(picture, things.Find("Screen")?.GetInChildren<Image>()!.Sprite!.Icon, ignoreCase: true);
    }

    /// <summary>
    /// Takes the first game in the list that is opened by level and whose room style has a screen.
    /// If there were none, First would throw and the test would fail instead of checking nothing.
    /// </summary>
    private static string FindGameWithoutFurniture() =>
        GameManifest.Games.Select(static template => template.Inert.Get<GameContext>()!).Where(static game => game._isOpenedByLevel)
            .Select(static game => game.GameId.Value.GetOrElse("")).First(static id => RoomStyle.Of(new(id)).Screen is not null);

    /// <summary>He comes and goes with the game, long after the furniture.</summary>
    [Fact]
    public void Guests_walk_around_who_runs_a_game_as_long_as_he_is_there()
    {
        using var visit = new Visit(Save("""{"Index":0,"IsUnlocked":true,"AssignedGame":"PileDelve"}"""));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            var (room, ground) = (Scenes.Find<RoomContent>()!, Scenes.Find<WalkGround>()!);
            // The place of the host is noted once, while he is there, and asked for again after he
            // has gone.
            var place = room.Object.FindDeep("Host")!.Transform.Position;
            // He is there, goes and comes back, so both the freeing of the ground and its blocking
            // again are seen.
            foreach (string? game in (string?[])["PileDelve", null, "PileDelve"])
            {
                room._furnish(game is null ? default : new GameId(game).ToOption(), false);
                await player.Rest(.2);
                // Ground is found within .05 of his place only while the room has no game.
                Assert.Equal(game is null, ground.FindNearest(place, .05f, out _));
            }
        });
    }

    /// <summary>The machine finds the picture of a game by its name.</summary>
    [Fact]
    public void Every_game_has_furniture_or_a_picture()
    {
        // No house is opened: the templates can be read without one.
        foreach (var template in GameManifest.Games)
        {
            string id = template.Inert.Get<GameContext>()!.GameId.Value.GetOrElse("");
            // A style without a screen has furniture of its own and needs no picture.
            if (RoomStyle.Of(new(id)).Screen is null) continue;
            if (template.Inert.Get<GameContext>()!._isOpenedByLevel)
                Assert.Contains(id, Icons.Sheet.Names, StringComparer.OrdinalIgnoreCase);
        }
    }

    /// <summary>The arrow of the lesson leads there, and what lies flat on the floor looks like floor.</summary>
    [Fact]
    public void Empty_places_for_chests_are_walked_over()
    {
        using var visit = new Visit(Save(""));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            var character = Scenes.Find<PlayerCharacterVisuals>()!.Transform;
            // The middle of the row of chests, so that the straight line from here leads through
            // it.
            float x = Scenes.FindAll<ChestSlotBehaviour>().Average(static slot => slot.Transform.Position.X);
            await player.Walk(character, new(x, 0, -2.2f), .3f);
            // X stays the same and only Z changes: he must come through the places and not find a
            // way around them.
            await player.Walk(character, new(x, 0, DollHouse.Cell(-1, 0).Z), .5f, seconds: 5);
        });
    }

    /// <summary>Seen from above and before them, what hangs too high over one room seems to belong to the next.</summary>
    [Fact]
    public void Each_room_has_its_sign_within_its_own_walls()
    {
        const int rooms = 8;
        // Builds the records for the indices 0 to 7, which fill four rows on two sides.
        using var visit = new Visit(Save(string.Join(',', Enumerable.Range(0, rooms).Select(static i => $$"""{"Index":{{i}},"IsUnlocked":true}"""))));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, DollHouse.Cell(0, 1));
            await player.Rest(1);
        });
        // Asks of each sign over which room it seems to hang: a ray from the camera through its
        // centre is followed to the floor, and the place it meets there is turned into row and
        // side.
        var under = Scenes.FindAll<GameRoomTooltipBehaviour>().ConvertAll(static tooltip =>
        {
            var ray = Stage.Current.ScreenRay(((RectTransform)tooltip._minimizedGroup.Transform).ScreenRect.Centre);
            var floor = ray.At(ray.ToHeight(0)!.Value);
            // The row is the depth in whole rooms: at 1.5 times RoomSize it is row 1. A sign that
            // hangs too high is met by a flatter ray, which reaches the floor in the row behind.
            return ((int)(floor.Z / DollHouse.RoomSize), floor.X > 0);
        });
        // All eight signs must give eight different places within the house. Had one slipped into
        // the next row, two would share a place, or the last would lie beyond the rows and not be
        // counted.
        Assert.Equal((rooms, rooms), (under.Count, under.Distinct().Count(static room => room.Item1 < DollHouse.Rows)));
    }

    /// <summary>He walks about; whatever sign has its place in the view can be read to its end.</summary>
    [Fact]
    public void No_sign_is_cut_off_at_the_sides()
    {
        using var visit = new Visit(Save(TwoRooms));
        // What is cut off is gathered first and checked at the end, so a failure names each sign
        // and the place it was seen from.
        var cut = new List<string>();
        visit.Play(async player =>
        {
            await Owner.Enter(player);
            foreach (var place in (Vector3[])[new(1.9f, 0, -3), new(-2, 0, -3), DollHouse.Cell(1, 0) with { X = 1.8f }, DollHouse.Cell(0, 1)])
            {
                await Owner.Go(player, place, .6f);
                await player.Rest(1);
                foreach (var panel in Scenes.FindAll<WorldPanel>())
                {
                    // Other panels are passed over, and so are signs shrunk to less than half
                    // their size.
                    if (panel.Object.Name is not ("Sign" or "Price" or "Level") || panel.Transform.LocalScale.X < .5f) continue;
                    // The sign's parent marks its place. If that is outside the picture, the sign
                    // may be cut off.
                    var foot = Stage.Current.CurvedScreenPoint(panel.Object.Parent!.Transform.Position);
                    if (foot.X < 0 || foot.X > GameView.Width) continue;
                    // Both ends are tried, .85 to each side of the centre: a sign at X 1 is
                    // measured at .15 and at 1.85.
                    foreach (float side in (float[])[-.85f, .85f])
                        if (Stage.Current.CurvedScreenPoint(panel.Transform.Position + new Vector3(side, 0, 0)).X is var edge
                            && (edge < 0 || edge > GameView.Width))
                            cut.Add($"{panel.Object.Name} seen from {place}");
                }
            }
        });
        Assert.Empty(cut);
    }

    [Fact]
    public void A_room_whose_game_is_gone_takes_another()
    {
        // The record names a game that does not exist. The room must count as empty and offer to
        // add one, and the new choice has to replace the old name in the stored text.
        using var visit = new Visit(Save("""{"Index":0,"IsUnlocked":true,"AssignedGame":"NoSuchGame"}"""));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, DollHouse.Cell(1, 0), 1.3f);
            await player.Press("Add a game");
            await player.Press("Pile Delve");
            await player.Rest(1);
        });
        Assert.Contains("\"AssignedGame\":\"PileDelve\"", visit.Close());
    }

    /// <summary>He began with the second room, so the lesson about the first has never come.</summary>
    [Fact]
    public void Whoever_has_learnt_it_chooses_freely_and_changes_his_mind()
    {
        // The phases and the chest lesson are marked as seen, so nothing leads him by the hand,
        // and two games are there to choose between.
        const string save = """
            {"SessionCount":3,"UnlockedGames":["PileDelve","GrillRush"],
            "FirstTimeUserExperienceSaveState":{"HasSeenGameHubFirstPhase":true,"HasSeenGameHubSecondPhase":true,"HasSeenChestSlotTutorial":true},
            "GameSaveStates":{"gamehub":{"HasSeenTutorialCompleteMessage":true,"Rooms":[{"Index":0,"IsUnlocked":true}]}}}
            """;
        using var visit = new Visit(save);
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await Owner.Go(player, DollHouse.Cell(1, 0), 1.3f);
            await player.Press("Add a game");
            await player.Press("Grill Rush");
            await player.Press("Trash");
            await player.Press("Add a game");
            // This choice is closed without taking a game and must leave no trace in the reports
            // below.
            await player.Press("Cross");
            await player.Press("Add a game");
            await player.Press("Pile Delve");
            await player.Rest(1);
        });
        // Only the first word of each report is compared. Taking a game, removing it and taking
        // another give three entries; the cancelled choice adds none.
        Assert.Equal("gh_room_assign_game gh_room_remove_game gh_room_assign_game",
            string.Join(' ', visit.Reports.Select(static report => report.Split(' ')[0]).Where(static name => name.StartsWith("gh_room"))));
        Assert.Contains("\"AssignedGame\":\"PileDelve\"", visit.Close());
    }

    /// <summary>Records of other versions, of games that are gone, and of clocks that were turned.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"Index":99,"IsUnlocked":true},{"Index":-1,"IsUnlocked":true}""")]
    [InlineData("""{"Index":0,"IsUnlocked":true,"AssignedGame":"NoSuchGame"},{"Index":0,"IsUnlocked":true,"AssignedGame":"PileDelve"}""")]
    [InlineData("""{"Index":0,"IsUnlocked":false,"UnlockEndTime":"9999-12-31T23:59:59Z","UnlockDuration":"00:00:00"}""")]
    [InlineData("""{"Index":0,"IsUnlocked":false,"UnlockEndTime":"0001-01-01T00:00:00Z","UnlockDuration":"-10:00:00"}""")]
    public void Any_record_opens_a_house_that_can_be_left_again(string rooms)
    {
        // The records hold indices outside the house, an unknown game beside a second entry for
        // the same room, and the latest and earliest times a date can hold, with a duration of
        // zero and a negative one. None may keep him from entering, staying and leaving.
        using var visit = new Visit(Save(rooms));
        visit.Play(static async player =>
        {
            await Owner.Enter(player);
            await player.Rest(3);
            await player.Press("Back");
            await player.See("Choose a game");
        });
        // Reading a strange record must neither cost him coins nor give him any.
        Assert.Equal(Coins, visit.Save.SoftCurrency);
        visit.Close();
    }

    /// <summary>
    /// A player at the start: no lesson is marked as seen, so they all may still come, and only one
    /// game is unlocked. The blanks between the closing braces are needed, as two in a row would be
    /// read as the end of an inserted value.
    /// </summary>
    private static string Newcomer(string rooms, int coins) => $$"""
        {"SessionCount":2,"SoftCurrency":{{coins}},"UnlockedGames":["PileDelve"],"GameSaveStates":{"gamehub":{"Rooms":[{{rooms}}] } } }
        """;

    /// <summary>
    /// An owner who has seen the lessons, has 5000 coins and just the level the third room asks
    /// for. Tests change single entries by replacing their text; if the spelling here changes,
    /// Replace finds nothing, says nothing, and the test runs with the usual values.
    /// </summary>
    private static string Save(string rooms) => $$"""
        {
            "SessionCount":3,"SoftCurrency":{{Coins}},"UnlockedGames":["PileDelve"],"ExperienceSaveState":{"Level":{{ThirdRoom.RequiredPlayerLevel}} },
            "FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve","HasSeenGameHubFirstPhase":true,"HasSeenGameHubSecondPhase":true,"HasSeenChestSlotTutorial":true},
            "GameSaveStates":{"gamehub":{"HasSeenTutorialCompleteMessage":true,"Rooms":[{{rooms}}] } }
        }
        """;
}
