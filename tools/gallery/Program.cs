using Pellomar.App;
using Pellomar.Gallery;
using Pellomar.Game;

StylesTexte.Enregistrer();
ScenesDuJeu.Enregistrer();
GalleryScenes.Register();
return new SceneProgram("Pellomar gallery", GalleryScenes.List) { Prepare = runner => _ = new Workbench(runner) }.Run(args);
