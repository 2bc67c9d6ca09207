/*
 * Keeps one bubble for the chat and moves it to the clicked item. ouverteSur holds that item while
 * the bubble is open and null otherwise, and lastOpen spaces out the clicks.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>Pops out of an item of the chat that is clicked: a name, and the way to that player's profile.</summary>
internal sealed class BulleDeProfil : Element
{
    private const float duree = 0.15f, entreDeuxClics = 0.2f;

    private readonly Label txt_Nom_Profil = Typo.Blanc(taille: Theme.TexteNom).SurUneLigne(340).Brut();
    private Abs_Chat_item? ouverteSur;
    /// <summary>
    /// Low enough for the first click to pass the delay test.
    /// </summary>
    private float lastOpen = float.MinValue;
    private int no_joueur;

    public BulleDeProfil() : base("bulle-de-profil")
    {
        Active = false;
        var cadre = Cadres.Panneau(660, 144);
        cadre.Add(new ZoneDeClic(CloseInfobulle));
        this.CentreSur(Align.Bottom).Add(cadre.Avec(
            txt_Nom_Profil.A(Align.Left, 32, 3),
            new Bouton(Textes.Profil, Teinte.Bleu, CallAffichageProfil, 240, 88).CentreSur(Align.Right, -152, 2)));
    }

    /// <summary>Opens on that item, or closes if it is open there.</summary>
    public void CallInfobulle(Abs_Chat_item item, int joueur, string? nom)
    {
        // A click less than 0.2 s after the last accepted one is ignored, as is an item without a
        // positive player number.
        if (Time.Now < lastOpen + entreDeuxClics || joueur <= 0) return;

        lastOpen = Time.Now;
        if (ouverteSur == item)
        {
            CloseInfobulle();
            return;
        }

        ouverteSur = item;
        no_joueur = joueur;
        txt_Nom_Profil.Text = nom ?? "";
        Y = Math.Max(80, item.posy - item.Height / 2);
        SiblingIndex = int.MaxValue;
        Active = true;
        Scale = default;
        // Stops a closing still under way, whose end would switch the reopened bubble off.
        this.KillTweens();
        this.ScaleTo(1, duree, Ease.OutBack);
    }

    public void CloseInfobulle()
    {
        if (ouverteSur is null) return;

        ouverteSur = null;
        this.KillTweens();
        this.ScaleTo(0, duree, Ease.InBack).Then(() => Active = false);
    }

    private void CallAffichageProfil()
    {
        // Restarts the delay, so that a click reaching an item just after this one does not reopen
        // the bubble.
        lastOpen = Time.Now;
        CloseInfobulle();
        Abs_Chat_item.AfficherProfil(no_joueur);
    }
}
