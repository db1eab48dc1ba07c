namespace Quandrel.Runtime;

/// <summary>What is asked of each component at one point of the frame. A type and no delegate, so that the call costs nothing.</summary>
internal interface IStation
{
    static abstract Hooks Hook { get; }

    static abstract void Call(Component component);

    readonly struct Update : IStation
    {
        public static Hooks Hook => Hooks.Update;

        public static void Call(Component component) => component.Update();
    }

    readonly struct LateUpdate : IStation
    {
        public static Hooks Hook => Hooks.LateUpdate;

        public static void Call(Component component) => component.LateUpdate();
    }

    readonly struct PhysicsStep : IStation
    {
        public static Hooks Hook => Hooks.PhysicsStep;

        public static void Call(Component component) => component.PhysicsStep();
    }
}
