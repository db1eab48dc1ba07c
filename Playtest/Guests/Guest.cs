namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Highlight;
using Quandrel.Runtime;

/// <summary>
/// Somebody who knows nothing. He visits a place three times, presses what comes up, drags, holds, waits, goes where an arrow leads, and leaves
/// when he likes. There must always be something that he can do and a way back to the list of games; and who is sent home must find there what ends
/// it.
/// </summary>
internal sealed class Guest(string place, Past past, int seed) : Playthrough
{
    private const int Visits = 3;
    private const float ShortestVisit = 20, LongestVisit = 110, LongestWithoutKeys = 45, LongestWayBack = 120, Answer = .5f;

    private readonly Random random = new(seed);
    private readonly HashSet<SceneObject> known = [];

    /// <summary>Keys that have led him away: he leaves them alone while he likes it where he is.</summary>
    private readonly HashSet<string> exits = [];
    private double lastKeys;
    private bool hasAnsweredCall;

    public override int Seed => seed;

    /// <summary>Later than all that his files tell of.</summary>
    public override DateTime Begins => new(2026, 1, 6, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>None while one place closes and the next one opens.</summary>
    private static GameId? Where => Scenes.Find<GameContext>() is { } game && Sight.Find("Loading") is null ? game.GameId : null;

    private static bool IsAtList => Where == CommonGameIds.GAME_SELECTION && Sight.Find("Choose a game") is not null;

    private static bool IsAtHome => Where == CommonGameIds.HOME || Where == CommonGameIds.GAME_HUB;

    /// <summary>Writes down what he does, for those who look for the reason of his complaint.</summary>
    public static void Tell(string what) => Console.WriteLine($"{Clock.RealTime,6:0.0}  {Where,-14}  {what}");

    public static string Shorten(string name) => name.Replace(" ", "");

    /// <summary>What sends the same guest once more.</summary>
    public override string ToString() => $"{Shorten(place)} {past.Name} {seed}";

    public override Task Start(CancellationToken ct)
    {
        past.PutFiles();
        return base.Start(ct);
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        for (int visit = 1; visit <= Visits; visit++)
        {
            await Enter(player);
            await Stay(player);
            await Leave(player);
        }
    }

    private async Task Enter(Player player)
    {
        await player.Until(static () => IsAtList, "the list");
        bool isInTree = !GameCards.All.Contains(place);
        await player.PickGame(isInTree ? "Arcade" : place);
        if (isInTree) await player.Press(place);        // all its games are in sight: a drag would only open the one that lies under it
        await player.Until(static () => Where is { } at && at != CommonGameIds.GAME_SELECTION, place);
        Tell("has come in");
    }

    private async Task Stay(Player player)
    {
        double began = lastKeys = Clock.RealTime, end = began + ShortestVisit + random.NextSingle() * (LongestVisit - ShortestVisit);
        bool isCalled = false;
        while (Clock.RealTime < end && !IsAtList)
        {
            if (!isCalled && IsCalledHome())
            {
                if (hasAnsweredCall) throw new PlayException("He is sent home again, though he has done there what he was shown.");
                (isCalled, end) = (true, began + LongestVisit);
                await GoHome(player);
            }
            else if (random.Next(isCalled ? 5 : 2) == 0 || !await Invitation.Follow(player)) await DoSomething(player);
            await TakePicture(player);
        }

        hasAnsweredCall = isCalled && IsAtHome && !Invitation.IsOpen;       // who strolls about instead of going where he is led is called again
    }

    /// <summary>All is dark but the way home.</summary>
    private bool IsCalledHome() => Scenes.Find<HighlightUIRoot>() is not null && FindKeys() is [var only]
        && only == Sight.FindButton("Return Home Button");

    private static async Task GoHome(Player player)
    {
        Tell("is sent home");
        await player.Press("Return Home Button");
        await player.Until(static () => Where is null, "the way home");
        await player.Until(static () => Where is not null, "the end of the way home");
        if (!IsAtHome) throw new PlayException($"He was sent home, and has come to {Where}.");
    }

    private async Task Leave(Player player)
    {
        var search = new ExitSearch();
        double latest = Clock.RealTime + LongestWayBack;
        while (!IsAtList)
        {
            if (Clock.RealTime > latest) throw new PlayException($"No way leads back to the list from {Where}. On the screen: {Sight.Describe()}");
            if (random.Next(2) == 0 || !await Invitation.Imitate(player)) await search.Try(player, FindKeys());
            await TakePicture(player);
        }
    }

    /// <summary>Named after its moment, which also stands before what he tells.</summary>
    private static Task TakePicture(Player player) => player.Picture($"guest-{Clock.RealTime:000.0}");

    /// <summary>What a finger reaches now. A game may take that away for a moment, not for long.</summary>
    private List<Control> FindKeys()
    {
        var keys = Scenes.FindAll<Control>().FindAll(static key => key is not ScrollView && Sight.CanReach(key));
        if (keys.Count > 0) lastKeys = Clock.RealTime;
        else if (Clock.RealTime > lastKeys + LongestWithoutKeys)
            throw new PlayException($"Nothing can be pressed in {Where}. On the screen: {Sight.Describe()}");
        return keys;
    }

    /// <summary>What was not there before makes him curious; else he fiddles with whatever there is.</summary>
    private Task DoSomething(Player player)
    {
        var keys = FindKeys();
        if (keys.Exists(key => !exits.Contains(key.Object.Path))) keys.RemoveAll(key => exits.Contains(key.Object.Path));
        var news = keys.FindAll(key => known.Add(key.Object));
        return random.Next(20) switch
        {
            _ when news.Count > 0 => Press(player, news[random.Next(news.Count)]),
            < 4 when keys.Count > 0 => Press(player, keys[random.Next(keys.Count)]),
            < 8 => player.Hold(Anywhere(), Span(2)),
            < 15 => player.Drag(Anywhere(), Anywhere(), Span(2)),
            _ => player.Pause(Span(3)),
        };
    }

    private async Task Press(Player player, Control key)
    {
        await player.Pause(Span(1.5f));
        if (key == null || !Sight.CanReach(key)) return;
        var (before, name) = (Where, key.Object.Path);
        Tell($"presses {name}");
        await player.Hold(Sight.PlaceOf(key), Span(.15f));
        await player.Pause(Answer);
        if (Where != before) exits.Add(name);
    }

    /// <summary>But for the left edge, where developers have their console.</summary>
    private Vector2 Anywhere() => Player.At(.1f + .9f * random.NextSingle(), random.NextSingle());

    private float Span(float longest) => random.NextSingle() * longest;
}
