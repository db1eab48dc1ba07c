/*
 * Switches a rival between a calm and a frightened face. Each update works out whether he fears,
 * and Show swaps the meshes and parts only when the answer changes.
 */
namespace Quandrel.Climbing;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A rival smiles as long as the shark is far below him, and stares down at it when it is near or has just eaten somebody.</summary>
internal sealed class Dread : Component
{
    private const float Near = 5, Down = -.035f;

    private readonly List<SceneObject> fright = [];
    private MeshRenderer eyes = null!;
    private Mesh? calm;
    private Shark? shark;
    private bool isAfraid;

    public required global::Climber Climber { get; init; }
    public required SceneObject Figure { get; init; }

    protected override void OnStarted()
    {
        shark = Scenes.Find<Shark>();
        var head = Figure.Find("Rig/Hips/Neck/Head")!;
        eyes = head.Find("Eyes")!.Require<MeshRenderer>();
        // Kept so that Show can give the eyes their own mesh back.
        calm = eyes.Mesh;
        Faces.Frighten(Figure, 0, Down);
        fright.AddRange([head.Find("Eyes/Pupils")!, head.Find("Mouth")!]);
        // Hides the frightened parts at once, so that the face agrees with isAfraid from the
        // start.
        Show(false);
    }

    protected override void OnUpdate()
    {
        if (shark == null) return;
        bool isPlayerGone = Scenes.Find<global::ClimberEngine>() is var engine && engine != null && engine.Player != null && engine.Player.Dead;
        // The height is signed, so a rival level with the shark or below it is afraid too. At 4.9
        // above he stares, at 5 he smiles.
        bool fears = Climber.Dead || isPlayerGone || Climber.Character.Position.Y - shark.Transform.Position.Y < Near;
        if (fears != isAfraid) Show(fears);
    }

    private void Show(bool fears)
    {
        isAfraid = fears;
        eyes.Mesh = fears ? Faces.WideEyes : calm;
        foreach (var part in fright) part.SetActive(fears);
    }
}
