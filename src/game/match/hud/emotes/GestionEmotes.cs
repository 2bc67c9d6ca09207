using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The button and the menu from which this player sends emotes: three pages of four, the favourites first.</summary>
public sealed class GestionEmotes : Component
{
    private const float cache = -420, pause = 3;

    private readonly Image[] boutons = new Image[Emotes.ParPage];
    private readonly Element menu = new("menu des emotes");
    private readonly Image panneau = new("ui/panneau") { Fill = Fill.Sliced, Size = new(744, 210), Anchors = Align.Bottom };
    private readonly Element grille = new("grille");
    private readonly Image bouton;
    private readonly Image son;
    private readonly Image gauche;
    private readonly Image droite;
    private int page;
    private int envoyees;

    public GestionEmotes(Vector2 place)
    {
        bouton = Boutons.Rond(Emotes.Dessin(2, moi: true), ChangeEtatMenu, 80);
        bouton.Anchors = Align.Bottom;
        bouton.Position = place;
        son = Boutons.Rond("ui/icone-son", DoChangeEtatEnable, 64);
        son.Position = new(330, 112);
        gauche = Fleche(-310, -1);
        droite = Fleche(310, 1);
        for (var i = 0; i < boutons.Length; i++)
        {
            var lequel = i;
            boutons[i] = new("", $"emote {i + 1}")
            {
                Size = new(128),
                KeepsShape = true,
                X = (i - 1.5f) * 132,
                Contents = { Boutons.Clic(() => CallButtonFunction(lequel)) },
            };
            grille.Add(boutons[i]);
        }

        foreach (var element in (Element[])[grille, gauche, droite, son]) panneau.Add(element);
        menu.FillParent().Add(Boutons.Zone(CloseMenu, Palette.VoileTresFin));
        menu.Add(panneau);
        menu.Active = false;
        CanEnvoi = true;
    }

    /// <summary>Emotes are shown: those of both players, or none.</summary>
    public static bool CanEnvoi { get; private set; } = true;

    protected override void OnCreate()
    {
        Owner.Add(bouton);
        Owner.Add(menu);
        bouton.Active = !ModelJoueur.is_tuto;
    }

    private void ChangeEtatMenu()
    {
        if (menu.Active) CloseMenu();
        else Ouvrir();
    }

    private void Ouvrir()
    {
        ChangePage(0);
        menu.Active = true;
        panneau.KillTweens();
        panneau.Y = cache;
        panneau.MoveYTo(124 + RepositionnementCote.paddBas, 0.2f, Ease.OutBack);
    }

    private void CloseMenu() => panneau.MoveYTo(cache, 0.15f, Ease.InBack).Then(() => menu.Active = false);

    private void ChangePage(int vers)
    {
        var sens = Math.Sign(vers - page);
        page = Math.Clamp(vers, 0, Emotes.Pages - 1);
        gauche.Active = page > 0;
        droite.Active = page < Emotes.Pages - 1;
        var emotes = Emotes.Page(page);
        for (var i = 0; i < boutons.Length; i++) boutons[i].Source = Emotes.Dessin(emotes[i], moi: true);
        grille.KillTweens();
        grille.X = sens * 200;
        grille.MoveXTo(0, 0.22f, Ease.OutBack);
    }

    private void CallButtonFunction(int index)
    {
        var emote = Emotes.Page(page)[index];
        if (!CanEnvoi) DoChangeEtatEnable();
        if (page > 0) Emotes.Preferer(emote);
        MultiplayerEventsManager.SendEmote(true, emote);

        // Whoever sends many waits longer each time.
        bouton.Active = false;
        After(pause + 0.1f * Math.Max(0, envoyees++ - 5), () => bouton.Jaillir());
        CloseMenu();
    }

    private void DoChangeEtatEnable()
    {
        CanEnvoi = !CanEnvoi;
        ((Image)son.Children[0]).Source = CanEnvoi ? "ui/icone-son" : "ui/icone-son-coupe";
        CloseMenu();
    }

    private Image Fleche(float x, int sens)
    {
        var fleche = Boutons.Rond("ui/icone-retour", () => ChangePage(page + sens), 72);
        fleche.X = x;
        fleche.Children[0].Scale = new(-sens, 1);
        return fleche;
    }
}
