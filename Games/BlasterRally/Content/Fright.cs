namespace Quandrel.BlasterRally.Content;

using Quandrel.Runtime;

/// <summary>Pins that see a racer of their lane coming with his blaster throw up their arms and hop about, as far as pins can.</summary>
internal sealed class Fright : Component
{
    private const float Sees = 13, Height = .26f, Pace = 8.5f, Apart = 1.9f;

    private Transform? racer;
    private bool isAfraid;

    public required ShootZone Zone { get; init; }

    protected override void OnStarted() =>
        racer = Scenes.FindAll<BlasterRallyCharacter>().Find(racer => racer._idIndex == Zone.IdIndex)?.Transform;

    protected override void OnUpdate()
    {
        if (racer is null || !Zone.IsAlive) return;
        if (!isAfraid)
        {
            if (Zone.Targets[0].Transform.Position.Z - racer.Position.Z > Sees) return;
            isAfraid = true;
            foreach (var pin in Zone.Targets) pin._animator.Trigger("Receive Left Punch");
        }

        for (int i = 0; i < Zone.Targets.Count; i++)
        {
            var model = Zone.Targets[i]._model;
            float hop = MathF.Max(0, MathF.Sin(Clock.Time * Pace + model.Parent!.Position.X * Apart + model.Parent.Position.Z));
            model.LocalPosition = model.LocalPosition with { Y = Height * hop };
        }
    }
}
