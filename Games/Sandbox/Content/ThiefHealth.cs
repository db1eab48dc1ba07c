/*
 * Gives a critter a health bar on its first hurt, keeps it up to date on later ones and takes it
 * away on death or destruction. The bar is kept in the critter's own healthBar field, where null
 * means that there is none. Bars hang under the object that Screen builds, which has to be in the
 * scene: without it no bar appears.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who has been hit shows how much he can still take.</summary>
public sealed class ThiefHealth : Component
{
    private const float Above = 2.15f;

    private static readonly Template<HealthBar> Bar = new(static () =>
        PrototypeScreens.HealthBar(static (health, trace, animator) => new HealthBar { slider = health, damageSlider = trace, animator = animator }));

    /// <summary>
    /// Child of the critter, so the bar has a point above him to follow.
    /// </summary>
    private readonly SceneObject head = new("Bar Place", new Vector3(0, Above, 0));

    public required NPC Critter { get; init; }

    /// <summary>Where the bars of a scene are drawn.</summary>
    public static SceneObject Screen() => new(nameof(ThiefHealth), Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }
    };

    protected override void OnStarted()
    {
        Object.Add(head);
        Critter.Hurt += Show;
    }

    protected override void OnDestroyed()
    {
        // The bar lives under the screen object, not under the critter, so it would outlast him if
        // it were not removed here.
        if (Critter.healthBar != null) Critter.healthBar.RemoveBar();
    }

    private void Show()
    {
        // Looks the screen up by the very name that Screen gives it.
        if (Critter.healthBar == null && Scenes.FindObject(nameof(ThiefHealth)) is { } screen)
        {
            var bar = Critter.healthBar = Bar.Create(screen);
            (bar.target, bar.previous) = (head.Transform, Critter.originalHealth);
        }

        if (Critter.healthBar == null) return;
        // A blow may take more than was left: health of -2 is shown as 0.
        Critter.healthBar.UpdateBar(MathF.Max(0, Critter.health), Critter.originalHealth);
        if (!Critter.dead) return;
        Critter.healthBar.RemoveBar();
        // Cleared so that OnDestroyed does not remove the same bar again.
        Critter.healthBar = null;
    }
}
