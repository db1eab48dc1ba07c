/*
 * Describes three pickups that differ only in name, icon and tone. Each template calls Build,
 * which creates the labels and the ring first, because the same instances are placed in the sign
 * and handed to BoosterBehaviour. The object splits into a trigger with a zone on the ground and a
 * sign that floats above them.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lies on the floor now and then: quick shoes, a large bag, a suitcase of money.</summary>
internal static class FloorBoosters
{
    private const float Height = 0.9f;

    public static readonly Template<BoosterBehaviour>
        Speed = new(static () => Build("Speed", "Bolt", Theme.Video)),
        Capacity = new(static () => Build("Capacity", "Bag", Theme.Way)),
        Money = new(static () => Build("Money", "Bill", Theme.Go));

    private static SceneObject Build(string name, string icon, Tone tone)
    {
        var text = new Label("", Theme.Floating(46, tone));
        var time = new Label("", Theme.Floating(34, tone));
        var ring = new Image { Fill = ImageFill.Radial, RingWidth = 14, Colour = Rgba.White, Bottom = tone.Top };
        var ground = new CapsuleCollider { IsTrigger = true, Radius = 0.7f, Height = 3, Centre = new(0, 1, 0) };
        // Only the drawn zone is scaled by 0.72. The trigger belongs to the root and keeps its
        // full radius of 0.7.
        var field = new SceneObject("Ground", scale: 0.72f)
        {
            Play.Zone.Airy(tone.Top), Play.ZoneFill.Airy(Rgba.Lerp(tone.Top, Rgba.White, 0.4f)),
        };
        var sign = new SceneObject("Sign")
        {
            new Bobbing(), new WorldPanel { Nearness = 1 },
            new SceneObject("Disc", RectTransform.At(Anchor.Centre, 0, 0, 128, 128))
            {
                Looks.Card(64, 8), new SceneObject("Left", RectTransform.Fill(6, 6, 6, 6)) { ring },
                Widgets.Icon(RectTransform.Fill(22, 18, 22, 26), icon),
            },
            Widgets.Tag(RectTransform.At(Anchor.Centre, 0, -58, 116, 50), "Free", Theme.Video),
            new SceneObject("Text", RectTransform.At(Anchor.Centre, 0, 92, 200, 56)) { text },
            new SceneObject("Time", RectTransform.At(Anchor.Centre, 0, -106, 200, 44)) { time },
        };
        // Height raises this part alone; trigger and zone stay at the floor.
        var floating = new SceneObject("Floating", position: new(0, Height, 0)) { new ClearOfLesson { Half = new(.64f, 1.35f) }, sign };
        // ThereWithVideo gets the collider apart from the two visible parts, so a new visible part
        // has to be added to Look as well as to the tree.
        return new(name)
        {
            new BoosterBehaviour { _text = text, _timerText = time, _fill = ring },
            ground, field, floating, new ThereWithVideo { Ground = ground, Look = [field, floating] },
        };
    }
}
