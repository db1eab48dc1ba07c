/*
 * Hangs a label before the portal and hides it once the topic is known. Build makes the words and
 * their watcher; an update that finds the portal's menu open notes the topic, and a later one
 * hides the words.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.PortalItems;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Names the portal at its foot, until the player has seen where it leads.</summary>
internal sealed class NameOfPortal : Component
{
    /// <summary>
    /// Knows and Note must share this exact text.
    /// </summary>
    private const string Topic = "The portal leads to the games";

    private static readonly Vector3 Foot = new(0, .35f, 1.15f);

    public required SceneObject Words { get; init; }

    public static SceneObject Build()
    {
        var words = WorldPanel.WithText("Words", new("Games", Theme.Floating(46, Theme.Way)));
        words.Require<WorldPanel>().Nearness = .5f;
        return new SceneObject("Name", Foot) { words, new NameOfPortal { Words = words } };
    }

    protected override void OnUpdate()
    {
        if (Told.Knows(Topic)) Words.SetActive(false);
        else if (Scenes.Find<PortalItemUIRoot>() != null) Told.Note(Topic);
    }
}
