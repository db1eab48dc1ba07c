using Quandrel.FuseSprint.Gameplay;
using Quandrel.Runtime;

/// <summary>One level: its segments in the order in which they are run, and what waits behind the finish line.</summary>
public sealed class LevelLayout
{
    public string name = "";
    public SegmentParams[] _segmentTemplates = [];

    /// <summary>Whether blocks grow with the level's number.</summary>
    public bool _useDifficulty;

    /// <summary>What all runners together must be worth to get through the last wall.</summary>
    public int _charactersRequiredAtEnd = -1;

    public IReadOnlyList<SegmentParams> Segments => _segmentTemplates;
    public bool UseDifficulty { get => _useDifficulty; set => _useDifficulty = value; }
    public int CharactersRequiredAtEnd { get => _charactersRequiredAtEnd; set => _charactersRequiredAtEnd = value; }

    /// <summary>Lays the segments end to end from the world's origin.</summary>
    /// <param name="asLevelNumber">The first level is 0.</param>
    public Transform Instantiate(int asLevelNumber)
    {
        var root = new SceneObject("Level: " + name);
        Scenes.Active.Add(root);
        float length = 0;
        for (int i = 0; i < _segmentTemplates.Length; i++)
        {
            var segment = _segmentTemplates[i].Segment.Create(new(0, 0, length), System.Numerics.Quaternion.Identity, root);
            segment.Initialize(new(i, _segmentTemplates.Length, asLevelNumber), _segmentTemplates[i].Health, _useDifficulty);
            length += segment.Length;
        }

        return root.Transform;
    }

    /// <param name="Health">The hit points of those blocks that take them from their segment.</param>
    public readonly record struct SegmentParams(Template<LevelSegment> Segment, int Health);
}
