namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>Whoever waits gets a taste of what is to come, in two rows of one kind each: nobody has to ask what this creature is for.</summary>
internal sealed class Nibbling : Component
{
    private const float Every = .15f, FlightSeconds = .85f, Height = .3f, Bite = .3f, Swallowed = .5f, Longest = 1.74f;

    /// <summary>So many from both sides, then other kinds follow.</summary>
    private const int RowsLong = 12;

    /// <summary>Where from, by the eater's size: out of the picture's lower corners, in turn.</summary>
    private const float Aside = .8f, Before = -1.25f;

    private static readonly MeshRecipe[] Menu = [Breakfast.Strawberry, Breakfast.Cookie, Breakfast.Macaron, Breakfast.Donut];

    private float next;
    private int number;

    public required MunchSwellPlayerEngine Eater { get; init; }
    public required MunchSwellPlayerVisual Body { get; init; }
    public required MunchSwellLevelEngine Level { get; init; }

    protected override void OnUpdate()
    {
        if (Eater.HasMovedSinceLoad || Level.HasBoss || Level.Food.Count == 0 || Clock.Time < next) return;
        next = Clock.Time + Every;
        number++;
        var dish = Menu[(number / RowsLong * 2 + number % 2) % Menu.Length].Airy(Spread.Rainbow[number / 2 % Spread.Rainbow.Length]);
        float side = number % 2 * 2 - 1, size = Bite * Longest / dish.Mesh!.Size.Length();
        var taste = new SceneObject("Taste", new Vector3(side * Aside, 0, Before), new(0, number * 70, 0), size) { dish };
        Body.Object.Add(taste);
        var mouth = (Body.CharacterVisual.EatPoint.Position - Body.Transform.Position) / Body.Transform.LocalScale.X;
        taste.Transform.TweenScale(size * Swallowed, FlightSeconds).Ease(Ease.InQuad);
        taste.Transform.TweenLocalJump(mouth, Height, FlightSeconds).Ease(Ease.Linear).OnComplete(() =>
        {
            taste.Destroy();
            Body.CharacterVisual.Eat();
        });
    }
}
