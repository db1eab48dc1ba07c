/*
 * Shows a stream of sweets between two points that it looks up in the scene, the eater's mouth and
 * the boss's target. GoOn only moves a window of time; OnLateUpdate derives from the clock alone
 * which sweets are under way and where. The ten objects are made once and used again for each
 * flight, so nothing is created while the stream runs.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>Sweets fly from the eater to the boss for as long as he is fed: a stream, even where little is left to give. It passes low, before his
/// belly, and thins towards his mouth: his face is what one feeds him for.</summary>
internal sealed class Servings : Component
{
    private const float Lasts = .8f, FlightSeconds = .9f, Sag = .9f, Spread = .5f, Smallest = .35f, AtMouth = .55f, BelowMouth = .25f, Grown = .33f;

    private static readonly Vector3 Spin = new(300, 190, 80);

    private static readonly (MeshRecipe Look, float Size, Rgba? Tint)[] Menu =
    [
        (Breakfast.Donut, 1.35f, Palette.Pink), (Breakfast.Strawberry, 2.3f, null), (Breakfast.Cookie, 2, null),
        (Breakfast.Macaron, 2.2f, Palette.Mint),
        (Breakfast.Cupcake, 1.4f, null), (Breakfast.Donut, 1.35f, Palette.Yellow), (Breakfast.Macaron, 2.2f, Palette.Violet),
        (Sweets.GummyBear, 2.2f, Palette.Red), (Breakfast.Donut, 1.35f, Palette.MintLight), (Breakfast.Strawberry, 2.3f, null),
    ];

    private readonly SceneObject[] sweets = Array.ConvertAll(Menu, static dish => new SceneObject(dish.Look.Name, active: false)
    {
        new SceneObject("Look", scale: dish.Size) { dish.Look.Airy(dish.Tint) }
    });

    private float since, until = float.NegativeInfinity;
    private Transform? mouth, goal;

    /// <summary>Something has been thrown.</summary>
    public void GoOn()
    {
        // A throw within .8 seconds of the last one only prolongs the stream. After a longer pause
        // the window starts anew, so that no sweet appears halfway through a flight that began
        // before it.
        if (Clock.Time > until) since = Clock.Time;
        until = Clock.Time + Lasts;
    }

    protected override void OnCreated()
    {
        foreach (var sweet in sweets) Object.Add(sweet);
    }

    protected override void OnLateUpdate()
    {
        // Until both ends have been found nothing is shown, and the search is repeated at each
        // late update.
        if (mouth == null || goal == null)
        {
            if (Scenes.Find<MunchSwellCharacterVisual>() is not { } eater || eater == null) return;
            if (Scenes.Find<BossVisual>() is not { } boss || boss == null) return;
            (mouth, goal) = (eater.EatPoint, boss.TargetPoint);
        }

        var (from, to) = (Transform.ToLocal(mouth.Position), Transform.ToLocal(goal.Position));
        for (int i = 0; i < sweets.Length; i++)
        {
            // The sweets start .09 seconds apart, a tenth of a flight each. The second value is
            // the moment at which this one left the mouth: at time 10 with a share of .5 that was
            // 9.55.
            float share = (Clock.Time / FlightSeconds + i / (float)sweets.Length) % 1, left = Clock.Time - share * FlightSeconds;
            // The start of a flight decides, not the present moment: what left before the window
            // closed still arrives.
            bool isServed = left >= since && left <= until;
            if (sweets[i].ActiveSelf != isServed) sweets[i].SetActive(isServed);
            if (!isServed) continue;
            float arc = 4 * share * (1 - share);
            var sweet = sweets[i].Transform;
            // The arc is 0 at both ends and 1 halfway. There a sweet hangs .9 + .125 below the
            // straight line, and up to .5 to the side, in one of three lanes. It ends .25 below
            // the goal.
            sweet.LocalPosition = Vector3.Lerp(from, to, share) + new Vector3((i % 3 - 1) * Spread * arc, -Sag * arc - BelowMouth * share, 0);
            sweet.LocalAngles = Spin * share + new Vector3(0, i * 77, 0);
            // Both branches give 1 at a share of .33, so the size does not jump where growing
            // turns into shrinking.
            sweet.LocalScale = new(share < Grown ? float.Lerp(Smallest, 1, share / Grown)
                : float.Lerp(1, AtMouth, (share - Grown) / (1 - Grown)));
        }
    }
}
