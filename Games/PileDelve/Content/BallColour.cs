/*
 * Colours the ball anew in each late update from the state of the boost effect, the boost timer
 * and IsCaught. Being caught takes over the cover colour, while the outline goes on following the
 * heat.
 */
namespace Quandrel.PileDelve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Makes the ball glow while it burns, flicker and tick towards the end, and blink while something hard holds it.
/// </summary>
public sealed class BallColour : Component
{
    private const float Heating = 16, Brightness = 15, Ending = 0.35f, Flickers = 7, Blinks = 9, Glow = 0.85f;

    private static readonly Rgba Alarm = Palette.Harm;

    public required BallBehaviour Ball { get; init; }
    public required PileDelveEngine Engine { get; init; }
    public required MeshRenderer Rend { get; init; }

    private float heat, caughtFor;
    private bool wasBright;

    protected override void OnLateUpdate()
    {
        bool burns = Ball._boostActiveEffect.ActiveSelf;
        if (burns && Engine.BoostTimerAmount.CurrentValue < Ending)
        {
            burns = MathF.Sin(Clock.Time * Flickers * MathF.Tau) > 0;
            // Ticks only when the light comes back on, so once per flicker; a ball already bright
            // as the ending begins stays silent.
            if (burns && !wasBright) Engine.PlaySound(SoundBook.Tick);
        }

        wasBright = burns;
        heat = heat.Nearing(burns ? 1 : 0, Heating);
        // Starting from zero lets each catch begin its blinking unlit, with the first peak after
        // 1/18 second.
        caughtFor = Ball.IsCaught ? caughtFor + Clock.Delta : 0;
        Rend.Material.Cover = Ball.IsCaught ? Alarm.Fade(0.5f - 0.5f * MathF.Cos(caughtFor * Blinks * MathF.Tau)) : Palette.Orange.Fade(heat * Glow);
        Rend.OutlineWidth = heat * Brightness;
    }
}
