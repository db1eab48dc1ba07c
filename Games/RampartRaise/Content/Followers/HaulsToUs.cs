namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>A crowd seen from behind is a heap of caps: who hauls walks backwards as well, and who waits turns round to us.</summary>
internal sealed class HaulsToUs : Component
{
    /// <summary>Degrees between his face and us at most. Who runs has to look where he goes.</summary>
    private const float Running = 110, Waiting = 32, Hauling = 24;

    private const float PerSecond = 6;

    private float aside;

    public required Follower Who { get; init; }

    protected override void OnLateUpdate()
    {
        float most = Who._animator.IsOn("Carrying") ? Hauling : Who._animator.IsOn("moving") ? Running : Waiting;
        float away = Angles3.Difference(Angles3.From(Angles3.Look(Transform.Parent!.Forward)).Y,
            Angles3.From(Angles3.Look(-Stage.Current.Camera.Forward)).Y);
        aside = aside.Nearing(MathF.CopySign(MathF.Max(0, MathF.Abs(away) - most), away), PerSecond);
        Transform.LocalAngles = new(0, aside, 0);
    }
}
