namespace Pellomar.Game.Home.Battle;

/// <summary>Fills its parent, and shrinks what is on it so that a phone's screen of it is always in sight.</summary>
public sealed class Plateau : Element
{
    private static readonly Vector2 telephone = new(1080, 1920);

    public Plateau() : base("plateau")
    {
        Size = telephone;
        Add(new Ajustement());
    }

    private sealed class Ajustement : Component<Plateau>
    {
        protected override void OnEnable() => OnLateUpdate();

        protected override void OnLateUpdate()
        {
            if (Owner.Parent is not Element { Size: { X: > 0, Y: > 0 } place }) return;

            var echelle = Math.Min(place.X / telephone.X, place.Y / telephone.Y);
            Owner.Size = place / echelle;
            Owner.Scale = new(echelle);
        }
    }
}
