/*
 * Shows a mark over a cake block that was just hurt, and hides it after 1.6 seconds or once no
 * raider is left. Build puts the alarm on the parent and the mark on a child, so hiding the mark
 * does not switch off the alarm that must show it again.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tells by a mark at the edge of the picture where somebody is eating the cake at this moment.</summary>
public sealed class CakeAlarm : Component
{
    private const float Seconds = 1.6f, Size = 104, Inside = 232, Above = 1.5f;

    private Raids? raids;
    private float left;

    public required StickTo Mark { get; init; }

    public static SceneObject Build()
    {
        var mark = new StickTo { Offset = new(0, Above, 0), KeptFromEdge = Inside };
        return new("Cake Alarm", RectTransform.Fill())
        {
            new CakeAlarm { Mark = mark },
            new SceneObject("Mark", RectTransform.At(Anchor.Centre, 0, 0, Size, Size), active: false)
            {
                mark, Looks.Badge(Theme.Stop, Size), Widgets.Text(RectTransform.Fill(6, 10, 6, 2), "!", Theme.OnColour(Size * .8f, Theme.Stop)),
            },
        };
    }

    protected override void OnStarted()
    {
        raids = Scenes.Find<Raids>();
        Block.Hurt += Ring;
    }

    protected override void OnDestroyed() => Block.Hurt -= Ring;

    protected override void OnUpdate()
    {
        if (left <= 0) return;
        // Without raids in the scene only the time counts.
        left = raids != null && raids.Alive == 0 ? 0 : left - Clock.Delta;
        if (left <= 0) Mark.Object.SetActive(false);
    }

    private void Ring(Block block)
    {
        // Each further bite moves the mark to that block and starts the time anew.
        if (!block.enemyGoal) return;
        (Mark.Target, left) = (block.Transform, Seconds);
        Mark.Object.SetActive(true);
        // A punch may still be running from the last bite, so the size starts from one again.
        Mark.Transform.LocalScale = Vector3.One;
        Mark.Transform.TweenPunchScale(new(.3f), .35f, 2, .5f);
    }
}
