namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Warm air over the water: who flies towards a leg of the flume sinks just as fast as he must to come down in it, as far as that can be. So a
/// late turn is no lost race. It carries nobody before something can catch him: until then he flies as the rim has reckoned when it let him go.
/// </summary>
public sealed class Updraft : Component
{
    /// <summary>How slowly and how fast one may sink, in units a second.</summary>
    public const float Slowest = 1, Fastest = 11;

    /// <summary>Seconds in which nothing catches a flyer.</summary>
    public const float LeastFlight = 1;

    private const float Step = 1.2f, Farthest = 45, WidestLeg = 7, Above = 1, Soft = 16;

    private float usual;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnStarted() => usual = Rider.fallSpeed;

    protected override void OnUpdate() => Rider.fallSpeed =
        Rider.flying && Rider.active && Rider.time >= LeastFlight ? Rider.fallSpeed.Nearing(FindLeg() ?? usual, Soft) : usual;

    /// <returns>How fast he has to sink to come down in the middle of the first leg that lies across his way.</returns>
    private float? FindLeg()
    {
        var (place, ahead, speed) = (Rider.Transform.Position, Rider.Transform.Forward, Rider.flySpeed);
        float sum = 0, entered = 0;
        int found = 0;
        for (float far = Step; far < Farthest; far += Step)
        {
            float seconds = far / speed;
            var highest = place + ahead * far + new Vector3(0, Above - Slowest * seconds, 0);
            if (Physics.Raycast(highest, -Vector3.UnitY, out var hit, (Fastest - Slowest) * seconds + Above, Rider.layerMask))
            {
                if (found++ == 0) entered = far;
                sum += (place.Y - hit.Point.Y) / seconds;
            }
            else if (found > 0) break;
            if (found > 0 && far > entered + WidestLeg) break;
        }

        return found > 0 ? Math.Clamp(sum / found, Slowest, Fastest) : null;
    }
}
