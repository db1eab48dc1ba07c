namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Near enough to see a face, so it goes part of the way with whoever walks in the room. Who looks elsewhere has no room.</summary>
internal sealed class RoomView : Component
{
    private const float Share = .5f, PerSecond = 4;

    private Vector3 seat, leaning;

    public required SceneObject Room { get; init; }
    public required Func<Transform> Guest { get; init; }

    private Vector3 Wanted => (Guest().Position - Room.Transform.Position) with { Y = 0 } * Share;

    protected override void OnCreated() => seat = Transform.Position;

    protected override void OnEnabled() => Room.SetActive(true);

    protected override void OnDisabled()
    {
        if (Room != null) Room.SetActive(false);
    }

    protected override void OnUpdate()
    {
        var wanted = Wanted;
        // whoever is still outside is on his way in
        if (wanted.Length() > House.RoomRadius) return;
        leaning = Vector3.Lerp(leaning, wanted, Clock.Share(PerSecond));
        Transform.Position = seat + leaning;
    }
}
