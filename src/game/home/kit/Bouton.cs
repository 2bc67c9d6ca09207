using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// Gold: the main thing, free things, wands. Green: pay, accept. Blue: look, use, give. Violet: tools. Red: leave. Grey: not now.
/// </summary>
public enum Teinte { Or, Vert, Bleu, Violet, Rouge, Gris }

/// <summary>A coloured button with a caption, an icon or both. Its face sinks under the finger.</summary>
public class Bouton : Element
{
    /// <summary>The faces are drawn for this height; on another button their corners and outlines follow its size.</summary>
    private const float hauteurDessin = 96;

    private const float repos = 6, enfoncement = 9, bord = 22;
    private static readonly string[] couleurs = ["or", "vert", "bleu", "violet", "rouge", "gris"];
    private static readonly string[] faces = Array.ConvertAll(couleurs, couleur => $"ui/bouton-{couleur}");
    private static readonly string[] facesEnfoncees = Array.ConvertAll(couleurs, couleur => $"cadres/bouton-{couleur}-presse");

    private readonly Image face;
    private readonly float echelle;
    private Image? icone;
    private Label? detail;
    private bool enfonce;

    /// <param name="repete">Held down, it acts again and again, ever faster.</param>
    public Bouton(
        string legende, Teinte teinte, Action? auClic = null, float largeur = 432, float hauteur = Theme.HauteurBouton, bool repete = false)
        : base("bouton")
    {
        echelle = Math.Min(largeur, hauteur) / hauteurDessin;
        if (echelle > 1) echelle = MathF.Sqrt(echelle);
        Size = new(largeur, hauteur);
        face = new() { Fill = Fill.Sliced, Size = Size / echelle, Scale = new(echelle) };
        Dessus = Disposition.Zone(largeur, hauteur).A(Align.Center, 0, repos * echelle);
        Legende = Typo.Blanc(legende, Math.Clamp(hauteur * 0.36f + 6, Theme.TexteLegende, Theme.TexteJouer));
        Clic = With(new BoutonSpriteTunedLong { OnClick = auClic, SonAuClick = (_IDSon.BoutonPositif, 1), ClickLong = repete });
        Add(new Appui());
        this.Avec(face, Dessus.Avec(Legende));
        Teinte = teinte;
        Ranger();
    }

    /// <summary>Its action, its sound, its pulse.</summary>
    public BoutonSpriteTuned Clic { get; }

    /// <summary>What lies on the face and sinks with it.</summary>
    public Element Dessus { get; }

    public Label Legende { get; }

    public string Texte
    {
        get => Legende.Text;
        set
        {
            Legende.Text = value;
            Ranger();
        }
    }

    /// <summary>A small second line under the caption, for buttons of 120 and higher.</summary>
    public string Detail
    {
        get => detail?.Text ?? "";
        set
        {
            if (detail is null) Dessus.Add(detail = Typo.Blanc(taille: Height > 180 ? Theme.TexteCorps : Theme.TexteLegende));
            detail.Text = value;
            Ranger();
        }
    }

    /// <summary>The picture before the caption; empty for none.</summary>
    public string Icone
    {
        get => icone?.Source ?? "";
        set
        {
            if (icone is null) Dessus.Add(icone = Icones.Creer(value, 0));
            icone.Source = value;
            icone.Active = value != "";
            Ranger();
        }
    }

    public Teinte Teinte
    {
        get;
        set
        {
            field = value;
            Habiller();
        }
    }

    /// <summary>
    /// False makes it grey, and it takes no clicks. A button that only looks so, and says why when pressed, gets the grey tint.
    /// </summary>
    public bool Disponible
    {
        get => Clic.clickable;
        set
        {
            Clic.clickable = value;
            Dessus.Look.Alpha = value ? 1 : 0.75f;
            Habiller();
        }
    }

    /// <summary>A square one with a picture alone.</summary>
    public static Bouton Carre(string icone, Teinte teinte, Action? auClic, float cote = Theme.HauteurBouton) =>
        new("", teinte, auClic, cote, cote) { Icone = icone, Name = icone[(icone.LastIndexOf('/') + 1)..] };

    /// <summary>The red cross.</summary>
    public static Image Fermer(Action auClic) =>
        new Image("cadres/bouton-fermer", "fermer").De(104, 108).Cliquable(auClic, _IDSon.FermeturePopUp);

    /// <summary>The blue "i", with room around it for the finger.</summary>
    public static Element Info(Action auClic) =>
        new Element("info").De(88, 88).Avec(new Pastille(Pastille.Bleue, 56) { Texte = "i" }).Cliquable(auClic);

    private void Habiller()
    {
        face.Source = (enfonce ? facesEnfoncees : faces)[(int)(Disponible ? Teinte : Teinte.Gris)];

        // White on gold is hard to read in small letters.
        if (Detail != "") detail?.Style = Teinte == Teinte.Or && Disponible ? Typo.SurCreme : Typo.SurCouleur;
    }

    private void Ranger()
    {
        var large = Width - 2 * bord * echelle;
        var aDetail = Detail != "";
        var haut = aDetail ? Height * 0.58f : Height - 12 * echelle;
        var y = aDetail ? Height * 0.13f : 0;
        var cote = Icone == "" ? 0 : Texte == "" ? Math.Min(Width, Height) * 0.66f : Math.Min(haut * 0.72f, 84);
        var avant = cote > 0 && Texte != "" ? cote + 12 : cote;

        Legende.Dans(Math.Max(1, large - avant), haut).Position = new(avant / 2, y);
        icone?.De(cote, cote).Position = new(-(Legende.TextWidth + avant - cote) / 2 * Math.Sign(Texte.Length), y);
        detail?.SurUneLigne(large - bord).Y = -Height * 0.24f;
        Habiller();
    }

    private void Enfoncer(bool presse)
    {
        if (enfonce == presse) return;

        enfonce = presse;
        Habiller();
        Dessus.KillTweens();
        if (presse) Dessus.MoveYTo((repos - enfoncement) * echelle, 0.06f, Ease.OutQuad).Unscaled();
        else Dessus.MoveYTo(repos * echelle, 0.15f, Ease.OutBack).Unscaled();
    }

    private sealed class Appui : Component<Bouton>
    {
        protected override void OnPointerDown() => Owner.Enfoncer(Owner.Disponible);

        protected override void OnPointerUp() => Owner.Enfoncer(false);

        protected override void OnPointerExit() => Owner.Enfoncer(false);

        protected override void OnDisable() => Owner.Enfoncer(false);
    }
}
