using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A message with one coloured button. Shown again while it is open, it takes the new words and answers.</summary>
public sealed class GestionFicheDialogue : FicheDeDialogue<GestionFicheDialogue>
{
    public enum colorBouton { rouge, vert, bleu, jaune }

    private readonly Bouton bouton = new("", Teinte.Vert, largeur: 520, hauteur: 112);
    private Action<bool>? OnBoutonClickedOuPas;
    private Action? ActionClose;

    public GestionFicheDialogue() => Boutons.Add(bouton);

    /// <summary>A question that is answered once: true by the button, which closes the sheet, false by any other way out.</summary>
    /// <param name="AutoSaut">The text breaks into lines by itself.</param>
    /// <param name="NoReactive">The gate is left closed after the sheet has gone, for the caller to open.</param>
    public static void AfficherFicheDialogue(
        string titre, string texte, string txtBouton, Action<bool>? actionBoutonOuClose, colorBouton monbouton,
        bool AutoSaut = true, bool NoReactive = false) => Ouvrir(fiche =>
    {
        fiche.Habiller(txtBouton, monbouton, fiche.BoutonClicked);
        fiche.Ecrire(titre, texte, AutoSaut);
        fiche.OnBoutonClickedOuPas = actionBoutonOuClose;
        fiche.ActionClose = null;
        fiche.NoReactive = NoReactive;
    });

    /// <summary>The button only acts: closing is the caller's affair.</summary>
    /// <param name="actionClose">Follows every closing but <see cref="CloseFicheSansAfter"/>.</param>
    public static void AfficherFicheDialogue(
        string titre, string texte, string txtBouton, Action? actionBouton, Action? actionClose, colorBouton monbouton) => Ouvrir(fiche =>
    {
        fiche.Habiller(txtBouton, monbouton, actionBouton);
        fiche.Ecrire(titre, texte);
        fiche.ActionClose = actionClose;
        fiche.NoReactive = false;
    });

    public static void CloseFicheSansAfter()
    {
        if (instance is not { opened: true } fiche) return;

        fiche.ActionClose = null;
        fiche.Fermer();
    }

    public static void DoReactive() => instance?.NoReactive = false;

    protected override void Arrivee()
    {
        if (NoReactive) MyClickRaycaster.Enabled = true;
    }

    protected override void Depart() => Repondre(false);

    protected override void AMiChemin() => ActionClose?.Invoke();

    protected override void Disparition()
    {
        if (NoReactive) MyClickRaycaster.Enabled = false;
    }

    private void Habiller(string legende, colorBouton monbouton, Action? auClic)
    {
        bouton.Teinte = monbouton switch
        {
            colorBouton.rouge => Teinte.Rouge,
            colorBouton.vert => Teinte.Vert,
            colorBouton.bleu => Teinte.Bleu,
            colorBouton.jaune => Teinte.Or,
            _ => throw new ArgumentOutOfRangeException(nameof(monbouton)),
        };
        bouton.Texte = legende;
        bouton.Clic.OnClick = auClic;
    }

    private void BoutonClicked()
    {
        Repondre(true);
        Fermer();
    }

    private void Repondre(bool oui)
    {
        var reponse = OnBoutonClickedOuPas;
        OnBoutonClickedOuPas = null;
        reponse?.Invoke(oui);
    }
}
