namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>The people of one stand. They sway until the row comes; then they leap, and the wave runs along with it.</summary>
internal sealed class Crowd : Component
{
    private const float Idle = .05f, Leap = .5f, Period = .62f, Reach = 14, SeenFrom = 60;

    /// <summary>-1 sits on the left.</summary>
    public required int Side { get; init; }

    public required int Number { get; init; }

    private readonly List<(Transform Place, Vector3 Seat)> people = [];
    private CharacterEngine? row;

    protected override void OnStarted()
    {
        row = Scenes.Find<CharacterEngine>();
        foreach (var child in Object.Children)
            if (child.Name == "Fan") people.Add((child.Transform, child.Transform.LocalPosition));
    }

    protected override void OnUpdate()
    {
        if (row == null || Stage.Current.Focus is not { } focus) return;
        float way = Transform.Position.Z - focus.Z;
        if (MathF.Abs(way) > SeenFrom) return;      // nobody sees them
        float joy = row.IsFinalRun ? 1 : Math.Clamp(1 - MathF.Abs(way - 4) / Reach, 0, 1), height = float.Lerp(Idle, Leap, joy * joy);
        for (int i = 0; i < people.Count; i++)
        {
            var (fan, seat) = people[i];
            float hop = MathF.Abs(MathF.Sin((Clock.Time + seat.Z * .06f + i * 5 % 3 * .2f) / Period * MathF.PI));
            fan.LocalPosition = seat + new Vector3(0, height * hop, 0);
        }
    }
}
