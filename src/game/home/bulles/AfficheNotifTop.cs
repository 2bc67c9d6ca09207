using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A message that drops from the top of the home, with or without two buttons. A lower priority does not push it away.</summary>
public sealed class AfficheNotifTop : Component<Image>
{
    /// <summary>A banner of this priority keeps its place until it is closed, even past its time.</summary>
    public const int Tenace = 2;

    /// <summary>A banner of this duration stays until it is closed.</summary>
    public const float SansFin = -1;

    private const float DelaiMinEntreNotifs = 0.5f, dehors = 180 * Theme.Unite, largeurBouton = 228;
    private const float hauteur = 284, air = 116;
    private const int aucune = -1;

    private readonly Label textInfo = Typo.Blanc(taille: Theme.TexteNom);
    private readonly Bouton BoutonAccepter = new("", Teinte.Vert, largeur: largeurBouton);
    private readonly Bouton BoutonRefuser = new("", Teinte.Rouge, largeur: largeurBouton);
    private float notifying;
    private int indexForce = aucune;

    public AfficheNotifTop()
    {
        var banniere = Cadres.Creer("cadres/languette", sizeCanvas * Theme.Unite + 8, hauteur).A(Align.Top, 0, dehors);
        var boutons = new Row(12) { BoutonRefuser, BoutonAccepter }.A(Align.Right, -36, -12);
        banniere.Avec(textInfo, boutons).Add(this);
        banniere.Name = "banniere";
        banniere.IsCulled = true;
    }

    public static AfficheNotifTop? instance { get; private set; }

    public static float sizeCanvas => MenuViewSprite.GetSizeWidthCanvasForNotifOnly;

    public bool isNotified => notifying > Time.Now || indexForce == Tenace;

    /// <param name="txtColor">White without one.</param>
    public static void AfficheNotif(string what, float dureeAff, uint txtColor = 0, int idforce = 0)
    {
        if (instance is not { } banniere || !banniere.Descendre(what, dureeAff, txtColor, idforce)) return;

        banniere.BoutonAccepter.Active = banniere.BoutonRefuser.Active = false;
        banniere.textInfo.Dans(banniere.Owner.Width - 96, 180).A(Align.Center, 0, -12).Alignment = Align.Center;
        banniere.Owner.Height = banniere.textInfo.TextHeight + air;
    }

    /// <summary>A button without an action is not shown. Either closes the banner after its action.</summary>
    public static void AfficheNotifAvecBoutons(
        string what, Action? Accepter, Action? Refuser, string bouton1, string bouton2, float dureeAff, uint txtColor = 0, int force = 0)
    {
        if (instance is not { } banniere || !banniere.Descendre(what, dureeAff, txtColor, force)) return;

        banniere.Armer(banniere.BoutonAccepter, bouton1, Accepter);
        banniere.Armer(banniere.BoutonRefuser, bouton2, Refuser);
        banniere.Owner.Height = hauteur;
        banniere.textInfo.Dans(banniere.Owner.Width - 312 * Theme.Unite - 44, 190).AGauche().A(Align.Left, 44, -12);
    }

    public static void HideNotif() => instance?.DoForceClose();

    /// <summary>Down, or on its way.</summary>
    public static bool isDeplied() => instance?.Owner.Y < dehors;

    protected override void OnCreate() => instance = this;

    protected override void OnUpdate() => Owner.IsCulled = Owner.Y >= dehors;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    private bool Descendre(string texte, float duree, uint couleur, int force)
    {
        if (isNotified && force < indexForce) return false;

        indexForce = force;
        notifying = Time.Now + duree + DelaiMinEntreNotifs;
        textInfo.En(couleur == 0 ? Palette.Blanc : couleur).Text = texte;
        Owner.KillTweens();
        Owner.Y = dehors;

        // The upper edge stays above the screen, even where the drop overshoots.
        Owner.MoveYTo(40 - AspectUtility.SafeZoneTop * Theme.Unite, 0.3f, Ease.OutBack);
        if (duree != SansFin) Owner.MoveYTo(dehors, 0.3f, Ease.InBack).After(duree).Then(() => indexForce = aucune);
        return true;
    }

    private void Armer(Bouton bouton, string legende, Action? action)
    {
        bouton.Active = action is not null;
        bouton.Texte = legende;
        bouton.Clic.OnClick = action + DoForceClose;
    }

    private void DoForceClose()
    {
        indexForce = aucune;
        BoutonAccepter.Clic.OnClick = BoutonRefuser.Clic.OnClick = null;
        Owner.KillTweens();
        Owner.MoveYTo(dehors, 0.3f, Ease.InBack);
    }
}
