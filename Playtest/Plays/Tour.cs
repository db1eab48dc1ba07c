/*
 * Shows the gallery and then the widgets without starting the game itself. Start registers the
 * content and loads the gallery, and Play drags through it picture by picture, unloads it and puts
 * the widgets in its place.
 */
namespace Quandrel.Playtest;

using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>Walks through the gallery and scrolls through all widgets, so that everything is seen and nothing fails.</summary>
public sealed class Tour : Playthrough
{
    /// <summary>
    /// The loop goes by this number and not by the end of the gallery, so it must grow along with
    /// it.
    /// </summary>
    private const int Pictures = 9;

    public override async Task Start(CancellationToken ct)
    {
        AllContent.Register();
        Icons.Use();
        Scenes.Active = await Scenes.Load(GalleryContent.Key, ct);
    }

    public override async Task Play(Player player)
    {
        await player.Rest(1);
        for (int i = 1; i <= Pictures; i++)
        {
            await player.Picture($"gallery-{i:00}");
            await player.Drag(Player.At(.5f, .95f), Player.At(.5f, .05f), .3f);
            await player.Rest(.6);
        }

        // The active scene has to be one that is still loaded before the widgets are created.
        await Scenes.Unload(Scenes.Active);
        Scenes.Active = Scenes.Loaded[0];
        using var widgets = Assets.Instantiate(WidgetsContent.Key);
        var list = widgets.Object.GetInChildren<ScrollView>()!;
        await player.Rest(.5);
        await player.Picture("widgets-1");
        await player.Press("Play");
        await player.Drag(Player.At(.93f, .1f), Player.At(.93f, .95f), .5f);
        await player.Rest(1.5);
        await player.Picture("widgets-2");
        // The position falls to 0 at the end of the list.
        Player.Expect(true, list.VerticalPosition < .05f, "The list can be scrolled to its end");
    }
}
