using Quandrel.Runtime;

/// <summary>The feet: they tell the jumper what they have touched.</summary>
public sealed class JumperCollider : Component, ITriggerEnter
{
    public required Jumper _jumper;

    public void OnTriggerEnter(Collider other)
    {
        if (!other.Object.TryGet<Platform>(out var platform)) return;
        Log.Info($"Landed on {platform.Object.Name}");
        if (platform.Solid) _jumper.LandOnPlatform(platform);
        else _jumper.Die();
    }
}
