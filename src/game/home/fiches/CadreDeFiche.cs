namespace Pellomar.Game.Home;

/// <summary>The frame of a sheet, with its sign. It follows the height of its content, and shrinks on a screen too low for it.</summary>
public sealed class CadreDeFiche : Image
{
    private const float haut = 128, bas = 54, air = 110;

    private readonly Etiquette enseigne = Etiquette.Enseigne("", Theme.TexteTitre).CentreSur(Align.Top, 0, -22);

    public CadreDeFiche() : base("cadres/fiche", "cadre")
    {
        Fill = Fill.Sliced;
        Width = Theme.LargeurFiche;
        Y = -16;
        this.Avec(Corps.A(Align.Top, 0, -haut), enseigne).Add(new Ajustement());
    }

    public Column Corps { get; } = new(24, "corps") { Width = Theme.LargeurContenu };

    /// <summary>The letters on the sign.</summary>
    public Label Legende => enseigne.Legende;

    /// <summary>May be a player's name: tags are not obeyed. Empty for no sign.</summary>
    public string Titre
    {
        get => enseigne.Texte;
        set
        {
            enseigne.Legende.IsPlain = true;
            enseigne.Texte = value;
            enseigne.Active = value != "";
        }
    }

    private sealed class Ajustement : Component<CadreDeFiche>
    {
        protected override void OnFirstPicture() => OnLateUpdate();

        protected override void OnLateUpdate()
        {
            Owner.Height = haut + Owner.Corps.Height + bas;
            Owner.Scale = new(Math.Min(1, (MenuViewSprite.Taille.Y - air) / Owner.Height));
        }
    }
}
