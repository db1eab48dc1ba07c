namespace Quandrel.Art;

/// <summary>
/// How legs walk. A foot on the ground moves back evenly, so that it stands still on a floor that passes at <see cref="Speed"/>;
/// then it swings forward through the air.
/// </summary>
/// <param name="Period">Seconds for a step of each foot.</param>
/// <param name="Leg">From hip to sole.</param>
/// <param name="Reach">How far a foot gets before and behind the hip.</param>
/// <param name="Stance">Share of the time on the ground; below a half the body flies between the steps.</param>
internal sealed record Gait(float Period, float Leg, float Reach, float Stance)
{
    /// <summary>Units a second at which the feet don't slide.</summary>
    public float Speed => 2 * Reach / (Stance * Period);

    /// <summary>A leg's turn about x in degrees, and how far its foot is lifted (0 to 1), at a moment of the period (0 to 1).</summary>
    public (float Angle, float Lift) At(float phase)
    {
        phase -= MathF.Floor(phase);
        bool stands = phase < Stance;
        float share = stands ? phase / Stance : (phase - Stance) / (1 - Stance);
        float forward = stands ? Reach * (1 - 2 * share) : -Reach * MathF.Cos(MathF.PI * share);
        return (-MathF.Asin(forward / Leg) * 180 / MathF.PI, stands ? 0 : MathF.Sin(MathF.PI * share));
    }
}
