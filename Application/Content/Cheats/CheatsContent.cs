/*
 * Builds the scene of the cheat console from whatever pages were registered under
 * CheatsParts.PageLabel. Build loads their templates, makes the dropdown with Choice, and gives
 * both to CheatsUI together with the empty container for a page. It is an iterator, so none of
 * this runs before the scene's objects are enumerated.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The console itself: a choice of pages, and room for one. Above it the game's counters can be seen.</summary>
public sealed class CheatsContent : Content
{
    private const int AboveAll = 20, Columns = 3;
    private const float OptionHeight = 92;

    public override void Register() => Assets.RegisterScene(CheatsController.SCENE, Build);

    private static IEnumerable<SceneObject> Build()
    {
        // The loaded pages are let go when the enumeration ends or is disposed, after the scene
        // object was handed out. CheatsUI therefore gets a collection of its own, filled from the
        // result while it is still held.
        using var pages = Assets.LoadAll<Template>(CheatsParts.PageLabel);
        // The 190 left free at the top are for the choice of pages: it starts 34 down and is 130
        // high, so it ends at 164 and 26 remain between the two.
        var container = new SceneObject("Page", RectTransform.Fill(34, 34, 34, 190));
        var choice = Choice();
        yield return new SceneObject("Cheats", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Cover, SortOrder = AboveAll },
            new CheatsUI
            {
                _cheatPagesDropdown = choice.Require<Dropdown>(), _cheatsPagesContainer = container, _cheatsPagesTemplates = [.. pages.Result]
            },
            new SceneObject("Panel", RectTransform.Fill(36, 40, 36, 170)) { Looks.Card(50, 12), new InvisibleGraphic(), container, choice },
        };
    }

    /// <summary>Like every choice, but with room for all pages at once.</summary>
    private static SceneObject Choice()
    {
        // One label for two: it is drawn inside the key, and the dropdown gets it as its Label.
        // The list below is as wide as its grid: three cells of 300, two gaps of 14 and a padding
        // of 16 at both sides make 960, which is RowWidth + 20. Change Columns or the cell size
        // and that width has to follow.
        var label = new Label("", Theme.OnColour(56, Theme.Video));
        return new SceneObject("Pages", RectTransform.Across(1, -34, 130, 34, 34))
        {
            new KeyFace { Tone = Theme.Video },
            new SceneObject("Text", RectTransform.Fill(20, 26, 20, 12)) { label },
            new Dropdown
            {
                Label = label,
                BuildList = static () =>
                    new SceneObject("Options", RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -8, CheatsParts.RowWidth + 20, 100))
                {
                    Looks.Card(36), new InvisibleGraphic(),
                    new GridLayout
                    {
                        FitHeight = true, Padding = 16, Columns = Columns, CellSize = new(300, OptionHeight), Spacing = new(14, 12), RowAlign = 0.5f,
                    },
                },
                BuildRow = static text => new SceneObject(text, RectTransform.At(Anchor.Centre, 0, 0, 300, OptionHeight))
                {
                    Looks.Well(24), new Button(), Widgets.Text(RectTransform.Fill(12, 8, 12, 8), text, Theme.Plain(38)),
                },
            },
        };
    }
}
