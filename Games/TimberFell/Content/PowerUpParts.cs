/*
 * Builds the two power-ups and finds the words for them. Templates put a type, an icon and a
 * colour into Build, which hangs collider, burst and sign together. News and Waiting keep nothing:
 * at each call they go through the children of the given object and pass over those without a
 * PowerUpBehaviour. News looks first for one just taken, and only then asks Waiting for one
 * nearby.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.UI;

/// <summary>What golden trees leave behind.</summary>
public static class PowerUpParts
{
    /// <summary>Whoever has felled the golden tree stands outside: he has to walk into it.</summary>
    private const float Reach = 0.45f, Near = 4;

    /// <summary>
    /// The lambdas put off the building until a template is used, and each run makes a collider and
    /// a burst of its own.
    /// </summary>
    public static readonly Template<PowerUpBehaviour>[] Templates =
        [new(static () => Build(PowerUpType.StrengthBoost, "Fist", Palette.Red)),
        new(static () => Build(PowerUpType.SpeedBoost, "Bolt", Palette.Blue))];

    /// <summary>Tells whoever is near one how to take it, and what has come over him then.</summary>
    /// <param name="all">Below it lie those that are there.</param>
    public static string News(SceneObject all, Transform woodcutter)
    {
        // An active burst is the sign that one has been taken. It goes first, so another one lying
        // near stays unmentioned until the burst is switched off.
        foreach (var one in all.Children)
            if (one.Get<PowerUpBehaviour>() is { } powerUp && powerUp._pickUpEffect.ActiveSelf)
                return powerUp.Type == PowerUpType.StrengthBoost ? "Now you chop harder!" : "Now you run faster!";
        return Waiting(all, woodcutter) switch
        {
            PowerUpType.StrengthBoost => "Walk into the fist!",
            PowerUpType.SpeedBoost => "Walk into the bolt!",
            _ => "",
        };
    }

    /// <summary>The one that lies near him, to be taken.</summary>
    public static PowerUpType? Waiting(SceneObject all, Transform woodcutter)
    {
        // While the rewards of the level are up, nothing counts as waiting, and News has no call
        // to walk anywhere.
        if (Scenes.Find<LevelRewardsUIRoot>() != null) return null;
        // The first child within reach is given, not the nearest one. Height counts in the
        // distance, and exactly 4 is already too far.
        foreach (var one in all.Children)
            if (one.Get<PowerUpBehaviour>() is { } powerUp && Vector3.Distance(one.Transform.Position, woodcutter.Position) < Near)
                return powerUp.Type;
        return null;
    }

    private static SceneObject Build(PowerUpType type, string icon, Rgba colour)
    {
        var collider = new SphereCollider { Radius = Reach, IsTrigger = true };
        var burst = new Particles
        {
            Style = new()
            {
                Mesh = Treasure.StarShape, Colours = [colour, Palette.White, Palette.YellowLight], Glow = 0.6f, Size = 0.42f, Speed = 6,
                Spread = 120, Gravity = 7, Life = 0.9f,
            },
            Burst = 26,
        };
        // Inactive until it is taken; News reads this very switch.
        var effect = new SceneObject("Burst", active: false) { burst };
        var picture = WorldPanel.With("Picture", new Image { Sprite = icon, Shadow = 0.3f }, new(96, 96), new(0, 0.02f, 0));
        picture.Require<WorldPanel>().Nearness = 0.7f;
        // OverHat lifts the whole sign, while spot, shade and collider stay on the ground. It sets
        // the sign's sideways offsets to zero each time, so any offset belongs on the children.
        return new SceneObject("Power-up")
        {
            new PowerUpBehaviour { _type = type, _collider = collider, _pickUpEffect = effect }, collider, effect,
            new ContactShade { Radius = 0.5f, Floor = 0 },
            new SceneObject("Spot", new Transform { LocalPosition = new(0, .03f, 0), LocalScale = new(1.4f, .14f, 1.4f) })
            {
                Play.Ring.Airy(colour),     // the picture hangs high above the place to walk to
            },
            new SceneObject("Sign")
            {
                new OverHat(), picture,
                new SceneObject("Bubble", new Vector3(0, -0.5f, 0)) { new MeshRenderer { Mesh = Play.Ball, Colour = colour, Opacity = 0.42f } },
                WorldPanel.With("Rays", new RaysFace { Count = 9, Near = new(255, 255, 255, 190), TurnsPerSecond = 0.12f }, new(260, 260),
                    new(0, 0, 0.5f)),
            },
        };
    }
}
