-- The sea chart. The player chooses an isle and sails there; the keepers line up before its tower.

local Battle = require "Jaxo/model/Battle"
local Chart = require "Jaxo/scene/Chart"
local Home = require "Jaxo/scene/Home"
local Voyage = require "Jaxo/model/Voyage"
local T = require("service/Language").Text

local dialog = {}
ChartCtrl = dialog

local SecondsBetween = 0.55 -- before a new light burns, and then before the next isle comes into sight
local PanelComes, PanelGoes = 0.3, 0.12 -- seconds
local SecondsOfNews = 2.5
local WarmWhite = Color.New(1, 0.96, 0.9, 1)
local Gained = 3 -- a row of SoundConfig

local target -- the isle's number
local toCome = {} -- what the player has still to see after a victory, in order
local dawn -- its timer
local fading -- the panel's way in or out

local function goOn()
  dawn = nil
  table.remove(toCome, 1)()
  if toCome[1] then dawn = Timer.new(goOn, SecondsBetween) end
end

local function stopDawn()
  if dawn then dawn:stop() end
  dawn, toCome = nil, {}
end

--- Who presses on need not wait for what is still to come.
local function hurry()
  local rest = toCome
  stopDawn()
  for _, show in ipairs(rest) do show() end
end

function dialog.GetPanelName() return "voyage/Chart", "chart" end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, dialog.Back)
  lb:AddClick(dialog.sail, dialog.Sail)
end

local function fadePanel(alpha, seconds)
  if fading then fading:Kill() end
  fading = Engine.GraphicTweens.Fade(dialog.panel, alpha, seconds)
end

--- `won` is the isle that the player has just won, if any.
function dialog.OnCreate(won)
  dialog.panel.Alpha, dialog.panel.TakesHits = won and 0 or 1, true
  dialog.pins.Object:SetActive(true)
  dialog.news.text = ""
  dialog.Show(won and won - 1 or Voyage.lit)
  if not won then return end
  toCome = {
    function()
      Chart.Dawn(won)
      UIController.OnPlayAudio(Gained)
      dialog.ShowPins(won, won)
      dialog.TellOf(won)
    end,
    function()
      Chart.Discover(won + 1)
      dialog.Show(won)
      fadePanel(1, PanelComes)
    end,
  }
  dawn = Timer.new(goOn, SecondsBetween)
end

--- Below the title, where the usual notices would hide the next isle's name.
function dialog.TellOf(won)
  dialog.news.text = T("%s的灯又亮了", T(Voyage.isles[won].name))
  dialog.news.Color = WarmWhite
  Engine.GraphicTweens.Fade(dialog.news, 0, 0.35):Delay(SecondsOfNews)
end

function dialog.OnClose()
  Chart.Stop()
  stopDawn()
end

--- With the towers up to `lit` burning.
function dialog.Show(lit)
  local shown = math.min(lit + 1, #Voyage.isles)
  dialog.ShowPins(shown, lit)
  dialog.Choose(shown)
end

function dialog.ShowPins(shown, lit)
  local pins = dialog.pins:UpdateItems(shown)
  for number = 1, shown do
    pins[number - 1].self:Show(Chart.Isle(number), Voyage.isles[number].name, number <= lit, function()
      hurry()
      dialog.Choose(number)
    end)
  end
end

function dialog.Choose(number)
  if Chart.IsSailing() then return end
  target = number
  dialog.name.text = T(Voyage.isles[number].name)
  dialog.about.text = T(Voyage.isles[number].about)
  Chart.Plan(number)
end

function dialog.Sail()
  hurry()
  dialog.panel.TakesHits = false
  fadePanel(0, PanelGoes)
  Chart.Sail(function()
    dialog.pins.Object:SetActive(false)
    Battle.Prepare(target)
  end)
end

function dialog.Back()
  Chart.Stop()
  stopDawn()
  dialog.panel.TakesHits = false
  Home.Enter(function()
    dialog.pins.Object:SetActive(false)
    UIController.Open("main/Jaxo_MainUI")
  end)
end
