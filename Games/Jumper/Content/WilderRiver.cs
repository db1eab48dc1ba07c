namespace Quandrel.Jumping;

using Quandrel.Runtime;

/// <summary>With each ten backs the next ones are smaller, and lie at more different distances: one charge no longer fits all.</summary>
public sealed class WilderRiver : Component
{
    private const int LandingsPerStep = 10, MostSteps = 4;
    private const float Nearer = .05f, Farther = .2f, Shorter = .16f;

    private int step;

    public required global::Jumper Jumper { get; init; }

    protected override void OnUpdate()
    {
        if (step == MostSteps || Jumper.Score < (step + 1) * LandingsPerStep) return;
        step++;
        Jumper._nextPlatformMinDistance -= Nearer;
        Jumper._nextPlatformMaxDistance += Farther;
        Jumper._nextPlatformMinScale -= Shorter / 2;
        Jumper._nextPlatformMaxScale -= Shorter;
    }
}
