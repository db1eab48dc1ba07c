namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The scene of every level: air, camera, and the engines that build rafts, resources and the level itself.</summary>
internal static class BargeScene
{
    /// <summary>Degrees by which all cameras look down: just so far that nobody aboard hides the face of whoever sits behind him.</summary>
    public const float Pitch = 44;

    private const float Distance = 28, FurtherPerPiece = .8f, FieldOfView = 29;
    private const int LevelsPerChest = 3;

    /// <summary>The player's raft lies in the lower half of the picture: more is to be seen ahead.</summary>
    private static readonly Vector3 Ahead = new(0, 0, 3);

    public static readonly Vector3 Forward = Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Pitch, 0, 0));

    private static readonly Template<LevelBehaviour>[] Levels = [.. LevelPlans.All.Select(LevelBuilder.Of)];

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Air")
        {
            new Mood { SkyTop = 0xC9F3FF, SkyHorizon = 0xA9E8FB, FogFrom = Distance + 10, FogTo = Distance + 36, FogMost = .4f },
        };
        yield return Ambience.Of(SoundBook.Sea);
        var follow = new VirtualCamera { FieldOfView = FieldOfView, Damping = .12f };
        yield return SceneCamera.Build(new SceneObject("Follow", -Forward * Distance, new(Pitch, 0, 0)) { follow });
        yield return new SceneObject("Rafts")
        {
            new RaftEngine
            {
                _raftTemplate = RaftTemplates.Raft, _followCamera = follow, _defaultCameraDistance = Ahead - Forward * Distance,
                _cameraDistanceIncreasePerRaftPieceExpansion = FurtherPerPiece,
            },
        };
        yield return new SceneObject("Resources")
        {
            new ResourceEngine
            {
                _woodResourceTemplate = ResourceTemplates.Wood, _metalResourceTemplate = ResourceTemplates.Metal,
                _characterResourceTemplate = ResourceTemplates.Person,
            },
        };
        foreach (var part in Rearming.Build()) yield return part;
        yield return HintLine.While(new Berthing().Advise);
        yield return SeeCaptain();
        yield return new SceneObject("Level")
        {
            new LevelEngine { _levels = Levels, _levelPool = Levels[3..], _borderTemplate = LevelBuilder.Border, _rewardPerXLevels = LevelsPerChest },
        };
    }

    /// <summary>No palm and no tower hides him.</summary>
    private static SceneObject SeeCaptain()
    {
        CharacterResourceBehaviour? captain = null;
        List<SceneObject>? tall = null;
        return new("View")
        {
            new ClearView
            {
                Hero = () =>
                {
                    if (captain == null)
                        captain = Scenes.FindAll<CharacterResourceBehaviour>().Find(static person => person.IsMainCharacter);
                    return captain == null ? null : captain.Transform.Position + Vector3.UnitY * Sailors.Size;
                },
                Things = () => tall ??= Scenes.FindAll<MeshRenderer>()
                    .FindAll(static look => look.Mesh == Nature.Palm.Mesh || look.Mesh == Harbour.Lighthouse.Mesh || look.Mesh == Town.Cottage.Mesh)
                    .ConvertAll(static look => look.Object),
            },
        };
    }
}
