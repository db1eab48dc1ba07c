/*
 * Builds a post from its side, place and health: a snowman in winter, otherwise a sentry on a
 * bucket. Army assembles the sentry, while the snowman is put together here as a unit that can't
 * walk.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What stands on the lane before anybody comes: an archer on an upturned bucket, or a snowman who is in the way.</summary>
internal static class Posts
{
    /// <summary>
    /// The bucket is turned over about its base, so it has to be lifted by its own height, 1.48 *
    /// .72 = 1.07. The sentry gets the same height to stand on.
    /// </summary>
    private const float BucketSize = .72f, BucketHeight = 1.48f * BucketSize, SnowmanSize = .66f;

    public static SceneObject Build(Post post, Season season) => season.IsWinter ? Snowman(post) : Watchtower(post);

    private static SceneObject Watchtower(Post post)
    {
        var bucket = new SceneObject("Bucket", new Vector3(0, BucketHeight, 0), new(180, 30, 0), BucketSize)
        {
            Sandpit.Bucket.Drawn(post.IsOwn ? Palette.Blue : Palette.Violet),
        };
        return Army.Summer.Sentry("Watchtower", post.IsOwn, new(post.X, 0, post.Z), BucketHeight, post.Health, bucket);
    }

    /// <summary>He strikes nobody, and takes many blows.</summary>
    private static SceneObject Snowman(Post post)
    {
        // Made first because two places need the same one: the unit as its only renderer to
        // colour, so that the body keeps its white, and the object that shows it.
        var flag = Sandpit.Pennant.Drawn();
        var bar = new SceneObject("Top", new Vector3(0, 2.5f * SnowmanSize - 1, 0));
        // With no speed and no detection distance he neither walks nor notices anybody.
        var unit = new SquadDropUnit
        {
            _playerTeam = post.IsOwn, _health = post.Health, _speed = 0, _detectionDistance = 0, _renderers = [flag],
            _onlyColorPredefinedRenderers = true,
            _healtBarPoint = bar.Transform, _width = .42f,
        };
        return new("Snowman", new Vector3(post.X, 0, post.Z), layer: Field.Fighters)
        {
            unit, new Coat(), bar, new ContactShade { Radius = .75f },
            new CapsuleCollider { Radius = .5f, Height = 1.6f, Centre = new(0, .8f, 0), Meets = Layers.Mask(Field.Shots) },
            new SceneObject("Body", Vector3.Zero, new(0, post.IsOwn ? 205 : 180 + post.X * 8, 0), SnowmanSize) { Winter.Snowman.Drawn() },
            new SceneObject("Flag", new Vector3(post.IsOwn ? -.75f : .75f, .75f, 0), new(0, 168, 0), .8f) { flag },
        };
    }
}
