namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>
/// What one reads and touches on the map: the key to the house, and each toy with a board below it that tells its name. The next game's is green,
/// the others are small until the pointer comes.
/// </summary>
internal static class MapSigns
{
    private const float Width = 296, Height = 206, BoardHeight = 50, LetterSize = 36, Beside = 14, Endless = 9999, HandSize = 130,
        BelowRim = 10;

    private static readonly Vector3 Doorstep = new(0, .1f, -3.1f);

    private static readonly Skin Board = new()
    {
        Top = 0xF9CF95, Bottom = 0xE3A05C, Edge = 0x9C5B3A, Light = new Rgba(255, 255, 255, 130), Radius = 16, Lip = 8, LightHeight = 4,
    };

    private static readonly Skin NextBoard = Board with { Top = Theme.Go.Top, Bottom = Theme.Go.Bottom, Edge = Theme.Go.Lip };

    /// <param name="goHome">Down into the garden.</param>
    public static SceneObject Build(IReadOnlyList<GameLanding> landings, Action goHome)
    {
        var signs = new SceneObject("Signs", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels }, new CanvasGroup(), new CardKeys(), new NamesAtRest(),
        };
        string? next = ArcadeVisit.Current.LastGame ?? (landings.Count > 0 ? landings[0].Game.Scene : null);
        foreach (var landing in landings) signs.Add(Sign(landing, isNext: landing.Game.Scene == next));
        signs.Add(HomeKey(goHome));
        return signs;
    }

    /// <param name="isNext">It was played last, or is the lowest one for who has played none: to him a hand shows what to do.</param>
    private static SceneObject Sign(GameLanding landing, bool isNext)
    {
        var tone = isNext ? Theme.Go : Theme.Treat;
        Label name = new(landing.Game.Name, Theme.OnColour(LetterSize, tone));
        name.Size *= MathF.Min(1, (Width - 2 * Beside) / name.PreferredSize(Endless).X);
        var game = new GameButton { worldTransform = landing.Icon, sceneToLoad = landing.Game.Scene };
        var button = new Button(landing.Hop);
        button.Clicked += game.ButtonPress;
        var board = new SceneObject("Board", RectTransform.At(Anchor.Bottom, 0, 0, name.PreferredSize(Endless).X + 2 * Beside + 8, BoardHeight))
        {
            new PanelFace { Skin = isNext ? NextBoard : Board, ShadowSoftness = 10, ShadowDrop = 6 },
            new SceneObject("Name", RectTransform.Fill(0, 8, 0, 0)) { name },
        };
        if (isNext) board.Add(new Breathing { Amount = .06f });
        var sign = new SceneObject(landing.Game.Name + " Sign", RectTransform.Fill()) { new InvisibleGraphic(), button, board }.Clicking();
        if (!isNext) sign.Add(new GrowsUnderPointer { Board = board });
        var place = RectTransform.At(Anchor.BottomLeft, new(.5f, (BoardHeight * .5f + BelowRim) / Height), 0, 0, Width, Height);
        var whole = new SceneObject(landing.Game.Name + " Place", place) { game, new InStep(), sign };
        if (isNext && ArcadeVisit.Current.LastGame is null) whole.Add(Hand());
        return whole;
    }

    private static SceneObject Hand() => new("Hand", RectTransform.At(Anchor.BottomRight, Anchor.Centre, -62, -14, HandSize, HandSize))
    {
        new AfterAWhile(), new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger(),
    };

    /// <summary>Lies on the path below the door, which belongs to it.</summary>
    private static SceneObject HomeKey(Action goHome) => new("Doorstep", RectTransform.At(Anchor.BottomLeft, new(.5f, .3f), 0, 0, 340, 360))
    {
        new StickTo { Offset = Doorstep }, new InStep(),
        new SceneObject("Home", RectTransform.Fill())
        {
            new InvisibleGraphic(), new Button(goHome),
            new SceneObject("Key", RectTransform.At(Anchor.Bottom, 0, 0, 340, 100))
            {
                new KeyFace { Tone = Theme.Go, Sweeps = true },
                Widgets.Text(RectTransform.Fill(12, 22, 12, 10), "<size=120%><sprite name=\"Sprout\"></size> Night Garden", Theme.OnColour(42, Theme.Go)),
            },
        }.Clicking(),
    };
}
