namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Lets whoever waits step out of the line of fire, as we see it, until the row is with him. Only what is seen moves.</summary>
internal sealed class MakesRoom : Component
{
    /// <summary>So much room shots need beside him, and so far he goes at most.</summary>
    private const float Room = .52f, Most = .85f;

    /// <summary>From how far he sees the shots come, and from where on he comes back to be taken along.</summary>
    private const float Farthest = 16, Comes = 4.5f, IsThere = 2;

    private const float PerSecond = 8;

    private WarmUp? team;
    private float aside;

    public required Transform Look { get; init; }
    public required Animator Moves { get; init; }

    protected override void OnStarted() => team = Scenes.Find<WarmUp>();

    protected override void OnLateUpdate()
    {
        float wanted = team != null && Moves.IsOn("Calling") ? Way(team.Shooters) : 0;
        if (wanted == 0 && aside == 0) return;
        aside = aside.Nearing(wanted, PerSecond);
        if (wanted == 0 && MathF.Abs(aside) < .01f) aside = 0;
        Look.LocalPosition = Look.LocalPosition with { X = aside };
    }

    /// <summary>Past whichever end of the row is nearer. In the middle of a wide one he stays.</summary>
    private float Way(IReadOnlyList<RunnerCharacter> runners)
    {
        var own = Transform.Position;
        float left = float.MaxValue, right = float.MinValue, ahead = float.MaxValue;
        for (int i = 0; i < runners.Count; i++)
        {
            var place = runners[i].Transform.Position;
            (left, right, ahead) = (MathF.Min(left, place.X - own.X), MathF.Max(right, place.X - own.X), MathF.Min(ahead, own.Z - place.Z));
        }

        if (ahead is < IsThere or > Farthest || left > Room || right < -Room) return 0;
        float way = right + Room < Room - left ? right + Room : left - Room;
        return MathF.Abs(way) > Most ? 0 : way * Math.Clamp((ahead - IsThere) / (Comes - IsThere), 0, 1);
    }
}
