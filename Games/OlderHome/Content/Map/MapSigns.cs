namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>What one reads and touches on the map: a board with its name below each toy, and the key to the house.</summary>
internal static class MapSigns
{
    private const float Width = 296, Height = 206, BoardHeight = 50, LetterSize = 36, Beside = 14, Endless = 9999;

    private static readonly Vector3 Doorstep = new(0, .1f, -3.1f);

    private static readonly Skin Board = new()
    {
        Top = 0xF9CF95, Bottom = 0xE3A05C, Edge = 0x9C5B3A, Light = new Rgba(255, 255, 255, 130), Radius = 16, Lip = 8, LightHeight = 4,
    };

    /// <summary>Of the game that was played last.</summary>
    private static readonly Skin LastBoard = Board with { Top = Theme.Go.Top, Bottom = Theme.Go.Bottom, Edge = Theme.Go.Lip };

    /// <param name="goHome">Down into the garden.</param>
    public static SceneObject Build(IReadOnlyList<GameLanding> landings, Action goHome)
    {
        var signs = new SceneObject("Signs", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels }, new CanvasGroup(), new CardKeys() };
        foreach (var landing in landings) signs.Add(Sign(landing));
        signs.Add(HomeKey(goHome));
        return signs;
    }

    private static SceneObject Sign(GameLanding landing)
    {
        bool wasLast = landing.Game.Scene == ArcadeVisit.Current.LastGame;
        var tone = wasLast ? Theme.Go : Theme.Treat;
        Label name = new(landing.Game.Name, Theme.OnColour(LetterSize, tone));
        name.Size *= MathF.Min(1, (Width - 2 * Beside) / name.PreferredSize(Endless).X);
        var game = new GameButton { worldTransform = landing.Icon, sceneToLoad = landing.Game.Scene };
        var button = new Button(landing.Hop);
        button.Clicked += game.ButtonPress;
        var board = new SceneObject("Board", RectTransform.At(Anchor.Bottom, 0, 0, name.PreferredSize(Endless).X + 2 * Beside + 8, BoardHeight))
        {
            new PanelFace { Skin = wasLast ? LastBoard : Board, ShadowSoftness = 10, ShadowDrop = 6 },
            new SceneObject("Name", RectTransform.Fill(0, 8, 0, 0)) { name },
        };
        if (wasLast) board.Add(new Breathing { Amount = .06f });
        return new(landing.Game.Name + " Place", RectTransform.At(Anchor.BottomLeft, new(.5f, BoardHeight * .5f / Height), 0, 0, Width, Height))
        {
            game, new InStep(),
            new SceneObject(landing.Game.Name + " Sign", RectTransform.Fill()) { new InvisibleGraphic(), button, board }.Clicking(),
        };
    }

    /// <summary>The door belongs to it.</summary>
    private static SceneObject HomeKey(Action goHome) => new("Doorstep", RectTransform.At(Anchor.BottomLeft, new(.5f, .18f), 0, 0, 330, 330))
    {
        new StickTo { Offset = Doorstep }, new InStep(),
        new SceneObject("Home", RectTransform.Fill())
        {
            new InvisibleGraphic(), new Button(goHome),
            new SceneObject("Key", RectTransform.At(Anchor.Bottom, 0, 0, 290, 116))
            {
                new KeyFace { Tone = Theme.Go, Sweeps = true },
                Widgets.Text(RectTransform.Fill(14, 26, 14, 14), "<size=125%><sprite name=\"Home\"></size> Home", Theme.OnColour(56, Theme.Go)),
            },
        }.Clicking(),
    };
}
