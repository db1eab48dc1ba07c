namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Who has cheered at a wall runs along beside the one who broke it, and fires at the monsters ahead. They are only to be seen.</summary>
internal sealed class Escort : Component
{
    private const float Size = .42f, PerSecond = 5;

    /// <summary>From the middle of the track to its kerb, less their shoulders.</summary>
    private const float Room = 3.3f;

    /// <summary>Beside a runner of size 1. With his size all of it grows, as much as the picture does.</summary>
    private static readonly Vector3[] Places = [new(.74f, 0, .05f), new(-.74f, 0, .05f), new(1.2f, 0, .55f), new(-1.2f, 0, .55f)];

    private readonly List<(Transform Friend, Rgba Colour)> friends = [];

    public required CharacterEngine Row { get; init; }
    public IReadOnlyList<(Transform Friend, Rgba Colour)> Friends => friends;

    public void Join(SceneObject friend)
    {
        if (friends.Count == Places.Length) return;
        friend.SetParent(Object);
        friend.Transform.LocalAngles = default;
        Runners.Arm(friend);
        friends.Add((friend.Transform, friend.Require<Coat>().Colour!.Value));
    }

    protected override void OnLateUpdate()
    {
        var hero = Row.FinalRunner;
        if (hero == null || Row.IsLevelEnd)
        {
            Leave();
            return;
        }

        Transform.Position = hero.Transform.Position with { Y = 0 };
        Transform.LocalScale = new(FinalCamera.DistanceFor(hero.Transform.LocalScale.X));
        float most = Room / Transform.LocalScale.X;
        for (int i = 0; i < friends.Count; i++)
        {
            var friend = friends[i].Friend;
            friend.LocalPosition = friend.LocalPosition.Nearing(Places[i] with { X = Math.Clamp(Places[i].X, -most, most) }, PerSecond);
            friend.LocalScale = friend.LocalScale.Nearing(new(Size), PerSecond);
        }
    }

    private void Leave()
    {
        foreach (var (friend, _) in friends) friend.Object.Destroy();
        friends.Clear();
    }
}
