namespace Pellomar.Engine; public sealed class Collider : Component;
